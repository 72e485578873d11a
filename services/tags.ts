import { type Context, Hono } from 'hono'
import { questionnaire } from './data/questionnaires'
import { preparedTags, type Tag } from './data/tags'
import { requireSession } from './guest'

const tagsByGuest = new Map(Object.entries(preparedTags))
const tagsOf = (guestId: string) => tagsByGuest.get(guestId) ?? []

export const hasTag = (guestId: string, { tagKey, tagValue, venueId }: Omit<Tag, 'lastUpdate'>) =>
  tagsOf(guestId).some((tag) => tag.tagKey === tagKey && tag.tagValue === tagValue && tag.venueId === venueId)

/** A tag without a value removes all values of its key. */
type SentTag = { tagKey: string; tagValue?: string | null; venueId?: string }

/** Replaces the values of the sent tags, or adds to them if `isAdded`. */
function setTags(guestId: string, sent: SentTag[], isAdded: boolean) {
  const isReplaced = (tag: Tag) =>
    sent.some(
      ({ tagKey, venueId, tagValue }) =>
        tagKey === tag.tagKey && venueId === tag.venueId && (!isAdded || !tagValue || tagValue === tag.tagValue),
    )
  const lastUpdate = new Date().toISOString()
  const set = sent.flatMap(({ tagKey, venueId, tagValue }) => (tagValue ? { tagKey, venueId, tagValue, lastUpdate } : []))
  tagsByGuest.set(guestId, [...tagsOf(guestId).filter((tag) => !isReplaced(tag)), ...set])
}

type TagRecord = { customerId: string; venueId?: string; tagMap: Record<string, object[]> }

/** Groups tags into one record per venue, and one for tags without a venue. */
function recordsOf(tags: Tag[]) {
  const records = new Map<string | undefined, TagRecord>()
  for (const { tagKey, venueId, ...value } of tags) {
    const record = records.get(venueId) ?? { customerId: 'zano', venueId, tagMap: {} }
    record.tagMap[tagKey] = [...(record.tagMap[tagKey] ?? []), value]
    records.set(venueId, record)
  }
  return [...records.values()]
}

function sendQuestionnaire(c: Context<{ Variables: { guestId: string } }>) {
  const venueId = c.req.param('venueId')
  // one park has no questionnaire, to test that case in the app
  if (venueId === 'ZANO_OB') return c.notFound()
  const answersTo = (key: string, questionVenueId?: string) =>
    tagsOf(c.var.guestId).filter(({ tagKey, venueId }) => tagKey === key && venueId === questionVenueId)
  return c.json(questionnaire(venueId, answersTo))
}

export const tags = new Hono()
  .post('/v1/tags/users/me/tags', requireSession, async (c) => {
    setTags(c.var.guestId, await c.req.json<SentTag[]>(), c.req.query('addMultiSelectValue') === 'true')
    return c.body(null, 204)
  })
  .get('/v1/tags/users/:user/tags', requireSession, (c) => {
    if (c.req.param('user') !== `uuid:${c.var.guestId}`) return c.json({ message: 'These tags belong to another guest' }, 403)
    return c.json(recordsOf(tagsOf(c.var.guestId)))
  })
  .get('/v1/tags/users/:user/venues/:venueId/tags', requireSession, (c) =>
    c.json(recordsOf(tagsOf(c.var.guestId).filter(({ venueId }) => venueId === c.req.param('venueId')))),
  )
  .get('/v1/screen-flows/flows/user-preferences/users/me', requireSession, sendQuestionnaire)
  .get('/v1/screen-flows/venues/:venueId/flows/user-preferences/users/me', requireSession, sendQuestionnaire)
