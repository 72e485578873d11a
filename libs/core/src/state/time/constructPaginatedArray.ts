/**
 * Cuts a list into the pages of a carousel. `pages` is a fraction when the last page is not full:
 * five rows at three a page are 5 / 3 pages. A number that does not fit the list gives no pages.
 */
export function constructPaginatedArray<Item>(list: Item[], pages: number, perPage: number): Item[][] {
  if (pages * perPage !== list.length) return []
  return Array.from({ length: Math.ceil(pages) }, (_, page) => list.slice(page * perPage, (page + 1) * perPage))
}
