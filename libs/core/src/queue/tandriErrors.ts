export class TandriApiError extends Error {
  override name = 'TandriApiError'

  constructor(
    message: string,
    /** 408 after a timeout */
    readonly status: number,
  ) {
    super(message)
  }
}

/** The service has refused an action, with status 400. The message is its reason. */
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
