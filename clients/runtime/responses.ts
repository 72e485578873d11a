/** The result of a raw method. `value` reads the body, which works only once. */
export interface ApiResponse<Value> {
  raw: Response
  value(): Promise<Value>
}

export class JSONApiResponse<Value = unknown> implements ApiResponse<Value> {
  constructor(
    public raw: Response,
    private transformer: (json: unknown) => Value = (json) => json as Value,
  ) {}

  async value() {
    return this.transformer(await this.raw.json())
  }
}

export class VoidApiResponse implements ApiResponse<undefined> {
  constructor(public raw: Response) {}

  async value() {
    return undefined
  }
}

export class BlobApiResponse implements ApiResponse<Blob> {
  constructor(public raw: Response) {}

  async value() {
    return await this.raw.blob()
  }
}

export class TextApiResponse implements ApiResponse<string> {
  constructor(public raw: Response) {}

  async value() {
    return await this.raw.text()
  }
}
