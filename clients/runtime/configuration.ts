/*
 * Holds the settings that `BaseAPI` reads for its requests and fills in defaults. The getters read
 * the settings object at each access, so one replaced through `config` counts from the next read
 * on. An API key or access token given as a plain value is wrapped in a function, so callers
 * handle one form.
 */
import type { Middleware } from './baseApi'
import { type Query, querystring } from './querystring'

type AccessToken = (scheme?: string, scopes?: string[]) => string | Promise<string>

export interface Settings {
  basePath?: string | null
  fetchApi?: typeof fetch
  middleware?: Middleware[]
  queryParamsStringify?: (query: Query) => string
  username?: string
  password?: string
  apiKey?: string | ((name: string) => string)
  accessToken?: string | Promise<string> | AccessToken
  headers?: { [name: string]: string | undefined }
  credentials?: RequestCredentials
}

/** A change of the settings applies to all existing API objects with this configuration, except for `middleware`, which they copy. */
export class Configuration {
  protected defaultBasePath = ''

  constructor(private configuration: Settings = {}) {}

  set config(configuration: Settings) {
    this.configuration = configuration
  }

  get basePath() {
    return this.configuration.basePath ?? this.defaultBasePath
  }
  set basePath(basePath: string) {
    // Writes into the settings object that was passed in, so another `Configuration` built on the
    // same object changes too.
    this.configuration.basePath = basePath
  }

  get fetchApi() {
    return this.configuration.fetchApi
  }
  get middleware() {
    return this.configuration.middleware || []
  }
  get queryParamsStringify() {
    return this.configuration.queryParamsStringify || querystring
  }
  get username() {
    return this.configuration.username
  }
  get password() {
    return this.configuration.password
  }
  get headers() {
    return this.configuration.headers
  }
  get credentials() {
    return this.configuration.credentials
  }

  get apiKey(): ((name: string) => string) | undefined {
    const { apiKey } = this.configuration
    if (!apiKey) return undefined
    return typeof apiKey === 'function' ? apiKey : () => apiKey
  }

  get accessToken(): AccessToken | undefined {
    const { accessToken } = this.configuration
    if (!accessToken) return undefined
    // `async` lets a string and a promise both come out as a promise; the scheme and scopes are
    // ignored for such a fixed token.
    return typeof accessToken === 'function' ? accessToken : async () => accessToken
  }
}
