/** Returns the file extension of a name or URL in lower case: "jpg" for "photo.JPG". */
export function autoFileType(nameOrUrl: string): string | undefined {
  const type = nameOrUrl.toLowerCase().split('.').pop()
  return type && type !== nameOrUrl ? type : undefined
}
