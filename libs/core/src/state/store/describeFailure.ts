type Failure = { response?: { status?: number; statusText?: string }; data?: { message?: unknown }; code?: unknown; message?: unknown }

/** Error messages may contain the access token. Tokens are long, so every long word is removed. */
const withoutSecrets = (text: string) => text.replace(/[\w.~+=-]{20,}/g, '…')

/** Describes any thrown value for the log, without secrets. */
export function describeFailure(thrown: unknown) {
  const { response, data, code, message } = (thrown ?? {}) as Failure
  return {
    ...(response && { status: response.status, statusText: response.statusText }),
    ...(code !== undefined && { code }),
    message: withoutSecrets(String(data?.message ?? message ?? thrown)),
  }
}
