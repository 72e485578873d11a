/** Whether the text begins with `http://` or `https://`. */
export const isWebUrl = (text?: string | null): boolean => /^https?:\/\//i.test(text ?? '')
