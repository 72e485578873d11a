/*
 * Runs six API clients against a local HTTP server and checks both the requests that arrive and
 * what the clients make of the responses. A test chooses the response through the first path
 * segment of a client's base path: the server looks that segment up in `replies`, and `received`
 * strips it again before URLs are compared. The base paths live in each client's `DefaultConfig`,
 * which is shared by all tests, so they are set back to `/ok` before each one. Tests read
 * `received()[0]` as their own first request and so depend on a request list that starts out
 * empty.
 */
import { localServer } from '@testing/localServer'
import { CommerceServiceApi } from './commerce'
import { ContentServiceApi } from './content'
import { UserCouponApi } from './coupon'
import { EntitlementServiceV3Api } from './entitlement'
import { UserMessageServiceApi } from './message'
import { TagServiceApi } from './tag'

/**
 * One body serves all clients: `id` and `tagKey` hold the `'7'` that the read tests look for, and
 * `userCount` the 3 that the counting tests expect.
 */
const json = '{"id":"7","tagKey":"7","userCount":3,"values":[]}'
/** Responses by the first segment of the request's path. Each test selects one with the base path of the client. */
const replies: { [segment: string]: [status: number, type: string, body?: string] } = {
  ok: [200, 'application/json', json],
  created: [201, 'application/json', json],
  accepted: [202, 'application/json', json],
  empty: [204, 'application/json'],
  unchanged: [304, 'application/json'],
  missing: [404, 'application/json', '{"message":"no such thing"}'],
  text: [200, 'text/plain', 'done'],
  problem: [200, 'Application/Problem+JSON; charset=UTF-8', json],
}

const server = localServer(({ url }) => {
  // The path `/ok/v1/x` splits into an empty string, `ok`, `v1` and `x`, so index 1 is the
  // segment. A segment without an entry in `replies` makes the destructuring throw.
  const [status, type, text] = replies[url.split('/')[1]!]!
  // `Response` throws if a status of 204 or 304 comes with a body, even an empty string. That is
  // why `empty` and `unchanged` have no third element.
  return new Response(text, { status, headers: { 'Content-Type': type } })
})

/** The requests that arrived, without the first segment of their path. */
const received = () =>
  server.requests.map(({ method, url, headers, bytes }) => ({ method, url: url.replace(/^\/\w+/, ''), headers, body: String(bytes) }))

// `clients` is a `const` declared further down. That works because this callback runs only after
// the whole module has been evaluated.
beforeEach(() => {
  for (const { client } of clients) client.DefaultConfig.basePath = `${server.origin}/ok`
})

/** One read operation per client, with the request that it sends. */
const clients = [
  {
    client: ContentServiceApi,
    // The slash in the id has to arrive as `%2F`, or it would start another path segment.
    read: () => new ContentServiceApi.AttributeApi().getAttributeUsingGET({ xCustomerID: 7, entityType: 'poi', id: 'a/b c' }),
    url: '/api/v2/poi-attributes/a%2Fb%20c',
    headers: { 'x-customer-id': '7' },
  },
  {
    client: CommerceServiceApi,
    // A customer of 0 is falsy but still has to be sent, as the header `0`. The `é` is escaped as
    // its two UTF-8 bytes, `%C3%A9`.
    read: () => new CommerceServiceApi.MenuApi().getMenuByIdWithoutPlaceIdUsingGET({ xCustomerID: 0, menuId: 'é' }),
    url: '/admin/menus/%C3%A9',
    headers: { 'x-customer-id': '0' },
  },
  {
    client: EntitlementServiceV3Api,
    // An empty string counts as a given parameter: it passes the check for required ones and
    // leaves a path that ends in a slash.
    read: () => new EntitlementServiceV3Api.DisplayClassAPIsApi().getDisplayClassById({ xCustomerID: 'zano', classId: '' }),
    url: '/v1/displayClasses/',
    headers: { 'x-customer-id': 'zano' },
  },
  {
    client: TagServiceApi,
    // The query has its own order, whatever the order of the properties here: `page` comes first
    // and `unpaged` last. `false` and 0 are sent, while `null` and the empty `roles` leave no
    // trace. The nested name becomes `principal[name]` with escaped brackets, and its space
    // becomes `%20`, not a plus sign.
    read: () =>
      new TagServiceApi.TagDefinitionsManagementApi().getUserTagDefinitions({
        unpaged: false,
        principal: { name: 'x y', roles: {} },
        authorities0Authority: 'guest',
        venueId: 'z',
        filter: null,
        page: 0,
      }),
    url: '/v2/tags/definitions?page=0&venueId=z&authorities%5B0%5D.authority=guest&principal%5Bname%5D=x%20y&unpaged=false',
    headers: {},
  },
  {
    client: UserCouponApi,
    // The quotes belong to the value of an entity tag and have to reach the header unchanged.
    read: () => new UserCouponApi.UserCouponsApi().getCouponById({ xCustomerID: 7, couponId: 'c', venueId: 'v', ifNoneMatch: '"1"' }),
    url: '/v1/user-coupons/venues/v/coupons/c',
    headers: { 'x-customer-id': '7', 'if-none-match': '"1"' },
  },
  {
    client: UserMessageServiceApi,
    // Here the authorization is an ordinary parameter of the operation, not the access token of a
    // configuration.
    read: () => new UserMessageServiceApi.UserMessagesApi().getUserMessagesForCurrentUser({ messageId: 'm', Authorization: 'Bearer t' }),
    url: '/v1/user-messages/messages/m',
    headers: { authorization: 'Bearer t' },
  },
]

describe.each(clients)('$url', ({ client, read, url, headers }) => {
  test('is requested with the right headers and without a body', async () => {
    expect(Object.values(await read())).toContain('7')
    // Comparing the whole list also proves that the call sent exactly one request.
    expect(received()).toEqual([{ method: 'GET', url, headers: expect.objectContaining(headers), body: '' }])
    expect(received()[0]!.headers).not.toHaveProperty('content-type')
  })

  // A read operation has to get JSON: the missing body of `empty` and the `done` of `text` both
  // fail in the parser, although their statuses signal success. A 304 counts as an error as well,
  // which matters to callers that pass `ifNoneMatch`.
  test.each([
    ['empty', { name: 'SyntaxError' }],
    ['text', { name: 'SyntaxError' }],
    ['unchanged', { name: 'ResponseError', message: 'Response returned an error code', response: { status: 304 } }],
    ['missing', { name: 'ResponseError', response: { status: 404, url: expect.stringContaining('/missing/') } }],
  ])('rejects when the response is "%s"', async (reply, failure) => {
    client.DefaultConfig.basePath = `${server.origin}/${reply}`
    await expect(read()).rejects.toMatchObject(failure)
  })

  test('rejects when the server cannot be reached', async () => {
    // Nothing is expected to listen on port 1, so the connection is refused. `fetch` reports this
    // as a `TypeError`, which the client keeps as the `cause` of its own error.
    client.DefaultConfig.basePath = 'http://127.0.0.1:1'
    await expect(read()).rejects.toMatchObject({ name: 'FetchError', cause: { name: 'TypeError' } })
  })
})

const jobs = new TagServiceApi.ScheduleJobControllerApi()
const counts = new TagServiceApi.UserTagsCountApi()
const tags = new TagServiceApi.UserTagsManagementApi()
const entitlements = new EntitlementServiceV3Api.CanonicalEntitlementAPIsApi()
const criteria = { tagCriteriaRequestDTO: { customerId: 'zano', tagCriteria: [] } }
const entitlement = { xCustomerID: 7, systemOfRecordId: 's', entitlementId: 'e' }

/**
 * These calls are wrapped in functions so that each request is sent inside a test, after its base
 * path has been set. The API objects above can be created earlier because they look the path up
 * when called.
 */
const count = () => counts.getUsersWithTagCriteria(criteria)
/**
 * The raw method resolves to a wrapper around the response, and `value()` parses the body whatever
 * the success status is. The `null` for certain statuses comes from the plain method only.
 */
const countRaw = async () => (await counts.getUsersWithTagCriteriaRaw(criteria)).value()
const remove = () => entitlements.deleteEntitlementV3(entitlement)
const runJob = () => jobs.userTagDeletionUsingPOST()
const aggregate = () => counts.aggregateUserCountByTagUsingPOST1()

// Which status yields `null` depends on the operation: a 201 does for `count` and `runJob`,
// whereas `remove` returns the record on 201 and `null` on 204. `runJob` chooses between text and
// JSON by the content type, and `problem` shows that its case, a `+json` suffix and parameters do
// not disturb that. `aggregate` ignores the body and gives `undefined`, which `toEqual`
// distinguishes from `null` here.
test.each([
  ['with a record as result, and null on 201', 'ok', { userCount: 3 }, count],
  ['with a record as result, and null on 201', 'created', null, count],
  ['with a record as result, and null on 201', 'accepted', { userCount: 3 }, count],
  ['whose raw method is called', 'created', { userCount: 3 }, countRaw],
  ['with a record as result, and null on 204', 'empty', null, remove],
  ['with a record as result, and null on 204', 'created', { id: '7' }, remove],
  ['with text or JSON as result, and null on 201', 'text', 'done', runJob],
  ['with text or JSON as result, and null on 201', 'problem', JSON.parse(json), runJob],
  ['with text or JSON as result, and null on 201', 'created', null, runJob],
  ['without a result', 'text', undefined, aggregate],
])('an operation %s: the response "%s" becomes %j', async (_, reply, value, call) => {
  // Both clients are redirected because the table mixes their operations: `remove` belongs to the
  // entitlement client, the others to the tag client.
  TagServiceApi.DefaultConfig.basePath = EntitlementServiceV3Api.DefaultConfig.basePath = `${server.origin}/${reply}`
  expect(await call()).toEqual(value)
})

test('replaces all headers with those of an override, and still sends the body as JSON', async () => {
  // The override receives the prepared request, and the `headers` it returns take the place of the
  // prepared ones instead of being merged with them.
  const override = jest.fn(async () => ({ headers: { authorization: 'Bearer t' } }))
  await tags.setTagsToUserRaw({ uuid: 'u', appID: 'app', tagValueDTOs: [{ tagKey: 'birthday', tagValue: null }] }, override)

  const { method, url, headers, body } = received()[0]!
  // The colon in `uuid:u` stays unescaped, and a `tagValue` of `null` is kept in the body. The
  // body is JSON even though the override dropped the `Content-Type` header.
  expect([method, url, body]).toEqual(['POST', '/v1/tags/users/uuid:u/tags', '[{"tagKey":"birthday","tagValue":null}]'])
  expect(headers).toMatchObject({ authorization: 'Bearer t' })
  // Header names arrive in lower case, so `appID` has to be looked up as `appid`.
  expect(headers).not.toHaveProperty('appid')
  const originalHeaders = { 'Content-Type': 'application/json;charset=UTF-8', appID: 'app' }
  expect(override).toHaveBeenCalledWith(expect.objectContaining({ context: expect.objectContaining({ headers: originalHeaders }) }))
})

test('sends a file in a multipart form', async () => {
  const file = new Blob(['venue;name'])
  await new ContentServiceApi.DataTransferApi().importDataUsingPOST({ xCustomerID: 7, file })
  // The boundary is chosen while the form is being encoded, so this header has to come from
  // `fetch`; one set by hand would not match the body.
  expect(received()[0]!.headers).toMatchObject({ 'content-type': expect.stringMatching(/^multipart\/form-data; boundary=/) })
  // `[\s\S]` also matches the line breaks between the part's headers and its content, which a dot
  // would not.
  expect(received()[0]!.body).toMatch(/name="file"[\s\S]*venue;name/)
})

test('rejects invalid parameters without sending a request', async () => {
  // @ts-expect-error: the venue is missing
  const incomplete = () => new ContentServiceApi.VenueApi().getParkHoursUsingGETRaw({ xCustomerID: 7, days: 3 })
  // The message names the plain method although the raw one was called. The failure arrives as a
  // rejected promise, so callers need no separate handling for a synchronous throw.
  await expect(incomplete()).rejects.toMatchObject({
    name: 'RequiredError',
    field: 'venueId',
    message: 'Required parameter "venueId" was null or undefined when calling getParkHoursUsingGET().',
  })

  // Escaping leaves dots as they are, and a URL parser would take `..` as a step up and remove the
  // segment before it, so the request would go to a different path.
  await expect(entitlements.getEntitlementById({ ...entitlement, entitlementId: '..' })).rejects.toThrow('"entitlementId" cannot be ".."')
  // `fetch` refuses a GET with a body
  const page = { xCustomerID: 7, pageable: { page: 2 } }
  await expect(new ContentServiceApi.PlaceApi().getPlacesUsingGET(page)).rejects.toMatchObject({ name: 'FetchError' })
  // Covers all three attempts above: none of them reached the server.
  expect(received()).toEqual([])
})

test('sends the access token only for operations that need it', async () => {
  const configuration = new EntitlementServiceV3Api.Configuration({ basePath: `${server.origin}/ok`, accessToken: 't' })
  const apiWithToken = new EntitlementServiceV3Api.CanonicalEntitlementAPIsApi(configuration)
  await apiWithToken.getEntitlementById(entitlement)
  await apiWithToken.produceUnifiedOrderRaw({ xCustomerID: 7 })
  // Both calls share a configuration with a token, so its absence here is decided by the operation
  // and not by the setup.
  expect(received()[0]!.headers).not.toHaveProperty('authorization')
  // The content type is sent even though the optional body was left out and arrives empty.
  expect(received()[1]).toMatchObject({ headers: { authorization: 'Bearer t', 'content-type': 'application/json' }, body: '' })
})

test("changing a client's base path affects its existing API objects, and no other client", async () => {
  const { basePath } = TagServiceApi.DefaultConfig
  UserCouponApi.DefaultConfig.basePath = 'http://127.0.0.1:1'
  // `tags` was created when the module loaded, yet it has the path that `beforeEach` set later:
  // the object refers to the live default configuration instead of copying the path. The change to
  // the coupon client has not touched it.
  expect(tags.configuration.basePath).toBe(basePath)
  // A new configuration starts from the client's built-in base path and does not inherit changes
  // made to `DefaultConfig`.
  expect(new TagServiceApi.Configuration().basePath).toBe('http://tag.invalid')
})

test('passes requests, errors and responses through the middleware', async () => {
  const offline = async () => Promise.reject(new TypeError('offline'))
  // This `fetchApi` fails without using the network, so the built-in base path can stay in place.
  const offlineApi = new TagServiceApi.UserTagsCountApi(new TagServiceApi.Configuration({ fetchApi: offline }))
  // The request passes the steps in this order: the first appends `?late` to the URL, then
  // `offline` rejects, `onError` turns the failure into a response whose text is the URL and the
  // error, and the last wraps that text in JSON as `userCount`. The client then parses the result
  // like any ordinary response.
  const apiWithMiddleware = offlineApi
    .withPreMiddleware(async ({ url, init }) => ({ url: `${url}?late`, init }))
    .withMiddleware({ onError: async ({ url, error }) => new Response(`${url} ${error}`) })
    .withPostMiddleware(async ({ response }) => new Response(JSON.stringify({ userCount: await response.text() })))

  expect(await apiWithMiddleware.getUsersWithTagCriteria(criteria)).toEqual({
    userCount: 'http://tag.invalid/v1/tags/users/count?late TypeError: offline',
  })
  // Each `with…` method returns a new API object, so `offlineApi` itself still has no middleware
  // and rejects.
  await expect(offlineApi.getUsersWithTagCriteria(criteria)).rejects.toMatchObject({ name: 'FetchError' })
})
