/** Whether the text is an absolute URL, not a path or any other word. */
export const isWebUrl = (text?: string | null): boolean => /^https?:\/\//i.test(text ?? '')
