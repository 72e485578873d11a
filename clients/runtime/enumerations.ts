export type Values = readonly string[]

/** The values of an enumeration member or of a list of enumeration values, without the "!" that marks a required member. */
export const valuesOf = (kind: Values | readonly [Values]) => kind.flat().filter((value) => value !== '!')

/** PROCESS_ORDER becomes `ProcessOrder`; FinalPrice stays the same. */
function memberName(value: string) {
  const words = value.split(/[^a-z\d]+/i).filter(Boolean)
  return words.map((word) => word.charAt(0).toUpperCase() + (isOneCase(word) ? word.slice(1).toLowerCase() : word.slice(1))).join('')
}

const isOneCase = (word: string) => word === word.toUpperCase() || word === word.toLowerCase()

export const enumerationOf = (values: Values) => Object.fromEntries(values.map((value) => [memberName(value), value]))

/** `owner` is a record or an operation, `member` its member or parameter. */
export const enumerationName = (owner: string, member: string) => `${capital(owner)}${capital(member)}Enum`

const capital = (name: string) => name.charAt(0).toUpperCase() + name.slice(1)

type OneCase<Word extends string> = Word extends Uppercase<Word> | Lowercase<Word> ? Capitalize<Lowercase<Word>> : Capitalize<Word>

type MemberName<Value extends string> = Value extends `${infer Word}_${infer Rest}` ? `${OneCase<Word>}${MemberName<Rest>}` : OneCase<Value>

export type Enumeration<Value extends string> = { readonly [V in Value as MemberName<V>]: V }

export type EnumerationName<Owner extends string, Member extends string> = `${Capitalize<Owner>}${Capitalize<Member>}Enum`
