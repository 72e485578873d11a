/*
 * Sends the requests of the API classes. `request` builds the URL and settings with
 * `createFetchParams`, passes them to `fetchApi` and turns a status outside 200 to 299 into a
 * `ResponseError`. `fetchApi` runs the `pre` hooks, sends, runs the `onError` hooks if sending
 * failed, and then the `post` hooks, which therefore see an error status before `request` throws.
 * Copies of an API object share its configuration but have their own middleware list.
 */
import type { Configuration } from './configuration'
import { FetchError, ResponseError } from './errors'
import type { Query } from './querystring'

type Fetch = (url: string, init: RequestInit) => Promise<Response>
/** What middleware receives. Its `fetch` goes through all middleware again. */
type Sent = { fetch: Fetch; url: string; init: RequestInit }

/**
 * Hooks run in list order, each working on the result of the one before; a hook that returns
 * nothing leaves the request or response as it was.
 */
export interface Middleware {
  pre?(sent: Sent): Promise<{ url: string; init: RequestInit } | undefined>
  post?(sent: Sent & { response: Response }): Promise<Response | undefined>
  /** Runs only if `fetch` fails, not for a status such as 500. `response` is the one that an earlier `onError` returned. */
  onError?(sent: Sent & { error: unknown; response?: Response }): Promise<Response | undefined>
}

interface RequestContext {
  path: string
  method: string
  headers: { [name: string]: string }
  query?: Query
  body?: unknown
}

/** Request settings whose body is not serialised yet. */
type InitDraft = Omit<RequestInit, 'body'> & { body?: unknown }

/** Replaces whole fields of the request settings: if it has `headers`, only those are sent. */
export type InitOverride = InitDraft | ((built: { init: InitDraft; context: RequestContext }) => Promise<InitDraft> | InitDraft)

/**
 * These bodies go to `fetch` unchanged; `JSON.stringify` would turn a `FormData` into `{}`.
 */
const isReadyBody = (body: unknown) => body instanceof FormData || body instanceof URLSearchParams || body instanceof Blob

/** `instanceof` does not work here: `fetch` may throw an error from another JavaScript realm. */
const isError = (thrown: unknown): thrown is Error => typeof thrown === 'object' && thrown !== null && 'message' in thrown

export class BaseAPI {
  /**
   * Accepts `application/problem+json; charset=utf-8` but not `application/jsonp`. Without the `g`
   * flag, `test` keeps no position between calls, so sharing the expression is fine.
   */
  static readonly jsonRegex = /^(?:application\/json|[^;/ \t]+\/[^;/ \t]+[+]json)[ \t]*(?:;.*)?$/i

  protected middleware: Middleware[]

  constructor(readonly configuration: Configuration) {
    this.middleware = configuration.middleware
  }

  withMiddleware(...middleware: Middleware[]): this {
    // Changes a copy, so the object it is called on keeps its own hooks.
    const next = this.clone()
    next.middleware = [...next.middleware, ...middleware]
    return next
  }

  withPreMiddleware(...hooks: Middleware['pre'][]): this {
    return this.withMiddleware(...hooks.map((pre) => ({ pre })))
  }

  withPostMiddleware(...hooks: Middleware['post'][]): this {
    return this.withMiddleware(...hooks.map((post) => ({ post })))
  }

  isJsonMime(type: string | null | undefined) {
    return Boolean(type && BaseAPI.jsonRegex.test(type))
  }

  async request(context: RequestContext, override?: InitOverride) {
    const { url, init } = await this.createFetchParams(context, override)
    const response = await this.fetchApi(url, init)
    // A 304 throws as well, so a caller that sends `If-None-Match` gets the unchanged answer as a
    // `ResponseError`.
    if (response && response.status >= 200 && response.status < 300) return response
    throw new ResponseError(response, 'Response returned an error code')
  }

  async createFetchParams(context: RequestContext, override?: InitOverride): Promise<{ url: string; init: RequestInit }> {
    const { basePath, queryParamsStringify, credentials } = this.configuration
    const { path, method, query, body } = context
    const url = basePath + path + (query && Object.keys(query).length ? `?${queryParamsStringify(query)}` : '')

    const headers: { [name: string]: string } = {}
    for (const [name, value] of Object.entries({ ...this.configuration.headers, ...context.headers })) {
      // `fetch` would send an undefined value as the text "undefined".
      if (value !== undefined) headers[name] = value
    }
    const built: InitDraft = { method, headers, body, credentials }
    // The body is merged before it is serialised, so a function override sees the original object,
    // and a body it returns can still become JSON.
    const init = { ...built, ...(typeof override === 'function' ? await override({ init: built, context }) : override) }

    // use the operation's own content type: an override may have replaced the headers
    const isJson = !isReadyBody(init.body) && this.isJsonMime(headers['Content-Type'])
    return { url, init: { ...init, body: (isJson ? JSON.stringify(init.body) : init.body) as BodyInit } }
  }

  /**
   * An arrow function keeps its `this` when middleware receives it as a bare function.
   */
  fetchApi: Fetch = async (url, init) => {
    const fetchApi = this.fetchApi
    let sent = { url, init }
    for (const { pre } of this.middleware) sent = (await pre?.({ fetch: fetchApi, ...sent })) || sent

    // Called through a local variable because browsers reject `fetch` when it is called as a
    // method of another object.
    const send = this.configuration.fetchApi || fetch
    let response: Response | undefined
    try {
      response = await send(sent.url, sent.init)
    } catch (error) {
      for (const { onError } of this.middleware) {
        response = (await onError?.({ fetch: fetchApi, ...sent, error, response: response?.clone() })) || response
      }
      // A response from an `onError` hook rescues the request, which then goes on to the `post`
      // hooks as usual.
      if (!response) {
        if (!isError(error)) throw error
        throw new FetchError(error, 'The request failed and the interceptors did not return an alternative response')
      }
    }

    for (const { post } of this.middleware) {
      // A body can be read only once, so the hook gets a clone and the caller can still read the
      // original.
      response = (await post?.({ fetch: fetchApi, ...sent, response: response.clone() })) || response
    }
    return response
  }

  clone(): this {
    // `this.constructor` keeps the subclass and thus its operations; a subclass constructor must
    // therefore work with the configuration alone.
    const next = new (this.constructor as new (configuration: Configuration) => this)(this.configuration)
    next.middleware = [...this.middleware]
    return next
  }
}
