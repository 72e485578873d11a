import { download, fileUrl, plainPath } from './files'

const mockDisk = new Set<string>()
let mockReply: { status: number; headers: Record<string, string> } | Error

jest.mock('expo-crypto', () => ({ randomUUID: () => 'id' }))
jest.mock('expo-file-system', () => ({
  File: function File(file: string) {
    return { delete: () => mockDisk.delete(file) }
  },
  Paths: { cache: { uri: 'file:///cache/' }, info: (file: string) => ({ exists: mockDisk.has(file), isDirectory: false }) },
}))
jest.mock('expo-file-system/legacy', () => ({
  createDownloadResumable: (_url: string, file: string) => ({
    downloadAsync: async () => {
      mockDisk.add(file)
      if (mockReply instanceof Error) throw mockReply
      return mockReply
    },
  }),
}))

beforeEach(() => mockDisk.clear())

test.each([
  ['png', 'file:///cache/id.png'],
  // with this extension, the file would be in another folder
  ['com/images/../../documents/x', 'file:///cache/id'],
])('saves a download with the extension "%s" as %s', async (extension, file) => {
  mockReply = { status: 200, headers: { ETag: '"1"' } }
  expect(await download('https://host.test/picture', extension)).toEqual({ file, headers: { etag: '"1"' } })
  expect([...mockDisk]).toEqual([file])
})

test.each([
  ['an error page', { status: 404, headers: {} }],
  ['a lost connection', new Error('broken')],
])('leaves no file after %s', async (_, reply) => {
  mockReply = reply
  await expect(download('https://host.test/picture', 'png')).rejects.toThrow()
  expect(mockDisk.size).toBe(0)
})

test.each([
  ['/a b/50% #1?.png', 'file:///a%20b/50%25%20%231%3F.png'],
  ['/größe.txt', 'file:///gr%C3%B6%C3%9Fe.txt'],
])('converts %s to the file URL %s and back', (path, url) => {
  expect(fileUrl(path)).toBe(url)
  expect(plainPath(url)).toBe(path)
})
