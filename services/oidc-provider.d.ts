/** The package has no types of its own. These cover the parts that the local platform uses. */
declare module 'oidc-provider' {
  import type { IncomingMessage, ServerResponse } from 'node:http'

  type Body = Record<string, unknown>
  // The context that grant handlers and listeners receive. What a handler assigns to body becomes
  // the response.
  export type Koa = {
    type: string
    body: Body | string
    oidc: { client: object; session: { accountId: string } }
  }
  type Constructor<Instance> = new (properties: Record<string, unknown>) => Instance
  // save stores the token and resolves to the string that the client then sends.
  type Token = { expiration: number; save(): Promise<string> }
  // save resolves to the id of the grant, by which tokens refer to it. Scopes have to be added
  // before saving to be stored.
  type Grant = {
    jti: string
    addOIDCScope(scope: string): void
    addResourceScope(resource: string, scope: string): void
    save(): Promise<string>
  }

  export const interactionPolicy: { base(): { remove(prompt: string): void } }

  export default class Provider {
    constructor(issuer: string, configuration: Record<string, unknown>)
    Grant: Constructor<Grant>
    AccessToken: Constructor<Token>
    RefreshToken: Constructor<Token>
    ResourceServer: new (
      id: string,
      info: object,
    ) => object
    /**
     * The parameters are the names of the request fields that the handler may read in addition to
     * the standard ones.
     */
    registerGrantType(name: string, handler: (ctx: Koa) => Promise<void>, parameters: string[]): void
    /**
     * A successful grant responds with an object, so body is narrowed here and listeners need no
     * check for a string.
     */
    on(event: 'grant.success', listener: (ctx: Koa & { body: Body }) => void): void
    on(event: 'server_error', listener: (ctx: Koa, error: Error) => void): void
    callback(): (request: IncomingMessage, response: ServerResponse) => Promise<void>
    interactionDetails(request: IncomingMessage, response: ServerResponse): Promise<{ params: Record<string, string | undefined> }>
    /**
     * Resolves to the URL at which the interrupted authorization continues. The caller has to
     * redirect there.
     */
    interactionResult(request: IncomingMessage, response: ServerResponse, result: { login: { accountId: string } }): Promise<string>
  }
}
