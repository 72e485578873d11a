/** A label for a category that has none: "familyFun" becomes "Family Fun". */
export const formatEventCategoryIdForDisplay = (id = ''): string =>
  id
    .replace(/([a-z\d])([A-Z])/g, '$1 $2')
    .replace(/[_\-\s]+/g, ' ')
    .trim()
    .replace(/(^| )\S/g, (start) => start.toUpperCase())
