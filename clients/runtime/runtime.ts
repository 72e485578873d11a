import { BaseAPI } from './baseApi'
import { Configuration } from './configuration'
import { FetchError, RequiredError, ResponseError } from './errors'
import { COLLECTION_FORMATS, querystring } from './querystring'
import { exists, mapValues } from './records'
import { BlobApiResponse, JSONApiResponse, TextApiResponse, VoidApiResponse } from './responses'

function canConsumeForm(consumes: { contentType: string }[]) {
  return consumes.some(({ contentType }) => contentType === 'multipart/form-data')
}

/** The exports that every client has. Each has its own `BaseAPI` and configuration, but they share classes such as `ResponseError`. */
export function runtimeOf(basePath: string) {
  class ClientConfiguration extends Configuration {
    protected override defaultBasePath = basePath
  }
  const DefaultConfig = new ClientConfiguration()

  class ClientAPI extends BaseAPI {
    constructor(configuration: Configuration = DefaultConfig) {
      super(configuration)
    }
  }

  return {
    BASE_PATH: basePath,
    Configuration: ClientConfiguration,
    DefaultConfig,
    BaseAPI: ClientAPI,
    COLLECTION_FORMATS,
    ResponseError,
    FetchError,
    RequiredError,
    JSONApiResponse,
    VoidApiResponse,
    BlobApiResponse,
    TextApiResponse,
    querystring,
    exists,
    mapValues,
    canConsumeForm,
  }
}
