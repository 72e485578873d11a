/** Whether a text that may be anything, a path or a word among them, is the whole address of a page or picture. */
export const isWebAddress = (text?: string | null): boolean => /^https?:\/\//i.test(text ?? '')
