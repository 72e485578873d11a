// requests really travel in these tests: on a busy machine one of them may come too late. `.ci/run` names it, and it is to be mended
jest.retryTimes(1, { logErrorsBeforeRetry: true })
