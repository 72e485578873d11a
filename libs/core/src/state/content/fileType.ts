/** Guesses a file's type from the end of its name or address, as in "photo.JPG". */
export function autoFileType(nameOrUrl: string): string | undefined {
  const type = nameOrUrl.toLowerCase().split('.').pop()
  return type && type !== nameOrUrl ? type : undefined
}
