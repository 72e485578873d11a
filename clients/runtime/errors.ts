/** The status of the response is not 2xx. */
export class ResponseError extends Error {
  override name = 'ResponseError'
  constructor(
    public response: Response,
    message?: string,
  ) {
    super(message)
  }
}

/** The request failed without a response. */
export class FetchError extends Error {
  override name = 'FetchError'
  constructor(
    public override cause: Error,
    message?: string,
  ) {
    super(message)
  }
}

/** A required parameter is missing, so no request was sent. */
export class RequiredError extends Error {
  override name = 'RequiredError'
  constructor(
    public field: string,
    message?: string,
  ) {
    super(message)
  }
}
