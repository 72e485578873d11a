type Failure = { response?: { status?: number; statusText?: string }; data?: { message?: unknown }; code?: unknown; message?: unknown }

/** Services and parsers like to repeat what they were sent: tokens are long words. */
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
