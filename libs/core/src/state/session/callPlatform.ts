import type { AppDispatch, RootState } from '@core/frame/start/createAppStore'
import { selectBaseUrl, selectCustomerId } from '@core/state/store/app'
import { fetchLib } from './gateway'

/** The typed clients of the platform's services, loaded on first use because they are large. */
const clients = {
  content: async () => (await import('@clients/content')).ContentServiceApi,
  entitlement: async () => (await import('@clients/entitlement')).EntitlementServiceV3Api,
  tag: async () => (await import('@clients/tag')).TagServiceApi,
  coupon: async () => (await import('@clients/coupon')).UserCouponApi,
  message: async () => (await import('@clients/message')).UserMessageServiceApi,
  commerce: async () => (await import('@clients/commerce')).CommerceServiceApi,
}

/** Preloads the client for venue content. */
export const loadContentClient = clients.content

type Clients = { [Name in keyof typeof clients]: Awaited<ReturnType<(typeof clients)[Name]>> }

type Apis<Client> = { [Api in keyof Client as Client[Api] extends abstract new (...given: never) => unknown ? Api : never]: Client[Api] }
type Members<Client, Api extends keyof Client> = Client[Api] extends new (...given: never) => infer Instance ? Instance : never
/** Operations come in pairs, such as `getVenue` and `getVenueRaw`. This leaves out other methods, such as `withMiddleware`. */
type Operations<Interface> = {
  [Name in keyof Interface as Name extends `${string}Raw`
    ? Name
    : `${Name & string}Raw` extends keyof Interface
      ? Name
      : never]: Interface[Name]
}
type Operation = ((parameters: never, override: unknown) => Promise<unknown>) & { canReturnNothing: boolean }

/** The operation's parameters without the customer ID, which `callPlatform` adds. */
type OperationParameters<Called> = Called extends (parameters: infer Parameters) => unknown ? Omit<Parameters, 'xCustomerID'> : never
type Reply<Called> = Called extends (...given: never) => Promise<infer Result> ? Result : never

/**
 * Calls an operation of a service through the gateway: `callPlatform(api, 'content', 'PublicVenueApi', 'getVenueUsingGET', { venueId })`.
 * Rejects if a required reply body is missing, or if `maySend` returns false. The gateway retries after a 401, and another guest may have
 * signed in by then, so `maySend` is called before each attempt.
 */
export async function callPlatform<
  Name extends keyof Clients,
  Api extends keyof Apis<Clients[Name]>,
  Method extends keyof Operations<Members<Clients[Name], Api>> & string,
>(
  { getState, dispatch }: { getState: () => RootState; dispatch: AppDispatch },
  name: Name,
  api: Api,
  operation: Method,
  parameters: OperationParameters<Operations<Members<Clients[Name], Api>>[Method]>,
  maySend = () => true,
) {
  const client = (await clients[name]()) as Clients[Name]
  const state = getState()
  client.DefaultConfig.basePath = selectBaseUrl(state)
  const service = new (client[api] as new () => Record<Method, Operation>)()
  const allParameters = { xCustomerID: selectCustomerId(state), ...parameters }
  const method = service[operation]
  const send = async (given: never, override: unknown) => {
    if (!maySend()) throw new Error('The guest has changed since the request')
    return method.call(service, given, override)
  }

  // the gateway rejects empty results: if the operation may return one, wrap it in an object
  const wrapped = async (given: never, override: unknown) => ({ result: await send(given, override) })
  const reply = method.canReturnNothing
    ? (await fetchLib(state, dispatch, service, wrapped, allParameters as never)).result
    : await fetchLib(state, dispatch, service, send, allParameters as never)
  return reply as Reply<Operations<Members<Clients[Name], Api>>[Method]>
}
