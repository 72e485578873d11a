export class TandriApiError extends Error {
  override name = 'TandriApiError'

  constructor(
    message: string,
    /** 408 when nobody has answered in time */
    readonly status: number,
  ) {
    super(message)
  }
}

/** The service has understood the action and refuses it. */
export class TandriActionError extends Error {
  override name = 'TandriActionError'
  readonly properties: Record<string, unknown>

  constructor({ error = '', properties = {} }: { error?: string; properties?: Record<string, unknown> }) {
    super(error)
    this.properties = properties
  }

  get error() {
    return this.message
  }
}
