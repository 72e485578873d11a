// tests send real requests, which may time out on a busy machine. `.ci/run` lists tests that needed a retry: fix them
jest.retryTimes(1, { logErrorsBeforeRetry: true })
