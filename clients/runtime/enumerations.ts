export type Values = readonly string[]

/** What a member may hold, be it one value or a list of them; without the "!" that says that it is required. */
export const valuesOf = (kind: Values | readonly [Values]) => kind.flat().filter((value) => value !== '!')

/** PROCESS_ORDER is `ProcessOrder`, FinalPrice stays as it is. */
function memberName(value: string) {
  const words = value.split(/[^a-z\d]+/i).filter(Boolean)
  return words.map((word) => word.charAt(0).toUpperCase() + (isOneCase(word) ? word.slice(1).toLowerCase() : word.slice(1))).join('')
}

const isOneCase = (word: string) => word === word.toUpperCase() || word === word.toLowerCase()

export const enumerationOf = (values: Values) => Object.fromEntries(values.map((value) => [memberName(value), value]))

/** Named after the record or operation and its member or parameter. */
export const enumerationName = (owner: string, member: string) => `${capital(owner)}${capital(member)}Enum`

const capital = (name: string) => name.charAt(0).toUpperCase() + name.slice(1)

type OneCase<Word extends string> = Word extends Uppercase<Word> | Lowercase<Word> ? Capitalize<Lowercase<Word>> : Capitalize<Word>

type MemberName<Value extends string> = Value extends `${infer Word}_${infer Rest}` ? `${OneCase<Word>}${MemberName<Rest>}` : OneCase<Value>

export type Enumeration<Value extends string> = { readonly [V in Value as MemberName<V>]: V }

export type EnumerationName<Owner extends string, Member extends string> = `${Capitalize<Owner>}${Capitalize<Member>}Enum`
