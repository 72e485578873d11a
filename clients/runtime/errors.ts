/** A reply arrived whose status is not one of success. */
export class ResponseError extends Error {
  override name = 'ResponseError'
  constructor(
    public response: Response,
    message?: string,
  ) {
    super(message)
  }
}

/** No reply arrived. */
export class FetchError extends Error {
  override name = 'FetchError'
  constructor(
    public override cause: Error,
    message?: string,
  ) {
    super(message)
  }
}

/** An operation lacks a parameter that it needs. Nothing was sent. */
export class RequiredError extends Error {
  override name = 'RequiredError'
  constructor(
    public field: string,
    message?: string,
  ) {
    super(message)
  }
}
