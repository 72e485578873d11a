type Failure = { response?: { status?: number; statusText?: string }; data?: { message?: unknown }; code?: unknown; message?: unknown }

/** An error message may quote the token that was sent. Tokens are long, so every long word is cut out. */
const withoutSecrets = (text: string) => text.replace(/[\w.~+=-]{20,}/g, '…')

/** What a log line may say of a failure, whatever it was thrown by. */
export function describeFailure(thrown: unknown) {
  const { response, data, code, message } = (thrown ?? {}) as Failure
  return {
    ...(response && { status: response.status, statusText: response.statusText }),
    ...(code !== undefined && { code }),
    message: withoutSecrets(String(data?.message ?? message ?? thrown)),
  }
}
