import type { AppDispatch, RootState } from '@core/frame/start/createAppStore'
import { selectBaseUrl, selectCustomerId } from '@core/state/store/app'
import { fetchLib } from './gateway'

/** The typed clients of the platform's services. Their tables load with the first call. */
const clients = {
  content: async () => (await import('@clients/content')).ContentServiceApi,
  entitlement: async () => (await import('@clients/entitlement')).EntitlementServiceV3Api,
  tag: async () => (await import('@clients/tag')).TagServiceApi,
  coupon: async () => (await import('@clients/coupon')).UserCouponApi,
  message: async () => (await import('@clients/message')).UserMessageServiceApi,
  commerce: async () => (await import('@clients/commerce')).CommerceServiceApi,
}

/** What a venue shows comes by this one: whoever has time may load it before the guest is there. */
export const loadContentClient = clients.content

type Clients = { [Name in keyof typeof clients]: Awaited<ReturnType<(typeof clients)[Name]>> }

type Apis<Client> = { [Api in keyof Client as Client[Api] extends abstract new (...given: never) => unknown ? Api : never]: Client[Api] }
type Members<Client, Api extends keyof Client> = Client[Api] extends new (...given: never) => infer Instance ? Instance : never
/** Operations come in pairs, `getVenue` and `getVenueRaw`, which gives the whole reply. Others, such as `withMiddleware`, are none. */
type Operations<Interface> = {
  [Name in keyof Interface as Name extends `${string}Raw`
    ? Name
    : `${Name & string}Raw` extends keyof Interface
      ? Name
      : never]: Interface[Name]
}
type Operation = ((parameters: never, override: unknown) => Promise<unknown>) & { mayGiveNothing: boolean }

/** The operation's own parameters, but for the customer: that is always the app's. */
type Given<Called> = Called extends (parameters: infer Parameters) => unknown ? Omit<Parameters, 'xCustomerID'> : never
type Reply<Called> = Called extends (...given: never) => Promise<infer Result> ? Result : never

/**
 * Calls an operation of a service through the gateway: `callPlatform(api, 'content', 'PublicVenueApi', 'getVenueUsingGET', { venueId })`.
 * One that has a reply body fails without one. `mayGo` is asked before each attempt: the second may have another guest's session.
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
  parameters: Given<Operations<Members<Clients[Name], Api>>[Method]>,
  mayGo = () => true,
) {
  const client = (await clients[name]()) as Clients[Name]
  const state = getState()
  client.DefaultConfig.basePath = selectBaseUrl(state)
  const service = new (client[api] as new () => Record<Method, Operation>)()
  const all = { xCustomerID: selectCustomerId(state), ...parameters }
  const called = service[operation]
  const send = async (given: never, override: unknown) => {
    if (!mayGo()) throw new Error('The guest who asked is gone')
    return called.call(service, given, override)
  }

  // for the gateway an empty answer is a failure: where the operation may give one, it goes through in a record
  const wrapped = async (given: never, override: unknown) => ({ answer: await send(given, override) })
  const reply = called.mayGiveNothing
    ? (await fetchLib(state, dispatch, service, wrapped, all as never)).answer
    : await fetchLib(state, dispatch, service, send, all as never)
  return reply as Reply<Operations<Members<Clients[Name], Api>>[Method]>
}
