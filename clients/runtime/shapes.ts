import type { Values } from './enumerations'

/** The simple types: those that are not records. `stamp` is a timestamp. */
interface SimpleTypes {
  text: string
  texts: string[]
  number: number
  numbers: number[]
  flag: boolean
  id: string | number
  stamp: string | number
  json: unknown
  date: Date
  datetime: Date
  set: Set<string>
}

type IsRequired = `${string}!` | `${string}!=${string}` | readonly [...string[], '!']

type TypeOf<Kind> = Kind extends `${infer Type}!${string}` ? Type : Kind extends `${infer Type}=${string}` ? Type : Kind

/** The type of a member's value. `Gap` is null for records to send, whose optional members may be null, and never for received records. */
type Value<Records, Kind, Gap> = Kind extends keyof SimpleTypes
  ? SimpleTypes[Kind]
  : Kind extends Values
    ? Exclude<Kind[number], '!'>
    : Kind extends readonly [infer Listed extends Values]
      ? Listed[number][]
      : Typed<Records, TypeOf<Kind>, Gap>

/** The TypeScript type for a record `X`, `X[]`, `X{}` or a key of `SimpleTypes`. */
export type Typed<Records, Type, Gap = never> = Type extends keyof Records
  ? Shape<Records, Type, Gap>
  : Type extends keyof SimpleTypes
    ? SimpleTypes[Type]
    : Type extends `${infer One extends keyof Records & string}[]`
      ? Shape<Records, One, Gap>[]
      : Type extends `${infer One extends keyof Records & string}{}`
        ? { [key: string]: Shape<Records, One, Gap> }
        : never

type Members<Records, Name extends keyof Records, Gap> = {
  [M in keyof Records[Name] as M extends `...${string}` ? never : Records[Name][M] extends IsRequired ? M : never]: Value<
    Records,
    Records[Name][M],
    Gap
  >
} & {
  [M in keyof Records[Name] as M extends `...${string}` ? never : Records[Name][M] extends IsRequired ? never : M]?:
    | Value<Records, Records[Name][M], Gap>
    | Gap
}

type Inherited<Records, Description, Gap> = Description extends { readonly '...': infer Parent extends keyof Records }
  ? RecordOf<Records, Parent, Gap>
  : unknown

type Rest<Description> = Description extends { readonly '...rest': string } ? { [key: string]: unknown } : unknown

type RecordOf<Records, Name extends keyof Records, Gap> = Members<Records, Name, Gap> &
  Inherited<Records, Records[Name], Gap> &
  Rest<Records[Name]>

type Variant<Records, By extends PropertyKey, Name, Gap> = Name extends keyof Records
  ? RecordOf<Records, Name, Gap> & { [M in By]: Name }
  : never

/** The TypeScript type of a record. For records to send, pass null as `Gap`: their optional members may be null. */
export type Shape<Records, Name extends keyof Records, Gap = never> = Records[Name] extends Values
  ? Records[Name][number]
  : Records[Name] extends { readonly '...by': infer By extends keyof Records[Name] }
    ? Variant<Records, By, (Records[Name][By] & Values)[number], Gap>
    : RecordOf<Records, Name, Gap>
