/** Returns a record's members without the named ones, in the same order. */
export function without<Members extends object, Name extends keyof Members>(members: Members, ...names: Name[]) {
  return Object.fromEntries(Object.entries(members).filter(([name]) => !names.includes(name as Name))) as Omit<Members, Name>
}
