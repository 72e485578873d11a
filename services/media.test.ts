import assert from 'node:assert/strict'
import { test } from 'node:test'
import { zanoAvatars } from '../libs/venues/kit/avatarGroups'
import { media } from './media'

test('each face that a guest may choose is there', async () => {
  assert.equal(new Set(zanoAvatars).size, 45)
  const missing = await Promise.all(zanoAvatars.map(async (face) => ((await media.request(`/avatars/ZANO/${face}`)).ok ? [] : [face])))
  assert.deepEqual(missing.flat(), [])
})
