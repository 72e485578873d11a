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

type Clients = { [Name in keyof typeof clients]: Awaited<ReturnType<(typeof clients)[Name]>> }

type Apis<Client> = { [Api in keyof Client as Client[Api] extends abstract new (...given: never) => unknown ? Api : never]: Client[Api] }
type Operations<Client, Api extends keyof Client> = Client[Api] extends new (...given: never) => infer Instance ? Instance : never
type Operation = (parameters: never) => Promise<unknown>

/** The operation's own parameters, but for the customer: that is always the app's. */
type Given<Called> = Called extends (parameters: infer Parameters) => unknown ? Omit<Parameters, 'xCustomerID'> : never
type Reply<Called> = Called extends (...given: never) => Promise<infer Result> ? NonNullable<Result> : never

/**
 * Calls an operation of a service through the gateway: `callPlatform(api, 'content', 'PublicVenueApi', 'getVenueUsingGET', { venueId })`.
 * One that has no reply body is called by its raw name (`setUserTagsForCurrentUserRaw`), since an empty result counts as a failure.
 */
export async function callPlatform<
  Name extends keyof Clients,
  Api extends keyof Apis<Clients[Name]>,
  Method extends keyof Operations<Clients[Name], Api>,
>(
  { getState, dispatch }: { getState: () => RootState; dispatch: AppDispatch },
  name: Name,
  api: Api,
  operation: Method,
  parameters: Given<Operations<Clients[Name], Api>[Method]>,
): Promise<Reply<Operations<Clients[Name], Api>[Method]>> {
  const client = (await clients[name]()) as Clients[Name]
  const state = getState()
  client.DefaultConfig.basePath = selectBaseUrl(state)
  const service = new (client[api] as new () => Record<Method, Operation>)()
  const all = { xCustomerID: selectCustomerId(state), ...parameters }
  return fetchLib(state, dispatch, service, service[operation], all as never) as Promise<Reply<Operations<Clients[Name], Api>[Method]>>
}
