/**
 * Splits a list into the pages of a carousel. `pages` is a fraction if the last page is not full: five rows with three per page are 5 / 3
 * pages. Returns no pages if the number does not match the list.
 */
export function constructPaginatedArray<Item>(list: Item[], pages: number, perPage: number): Item[][] {
  if (pages * perPage !== list.length) return []
  return Array.from({ length: Math.ceil(pages) }, (_, page) => list.slice(page * perPage, (page + 1) * perPage))
}
