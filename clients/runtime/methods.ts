import type { InitOverride } from './baseApi'
import type { OperationRow } from './operations'
import type { ApiResponse } from './responses'
import type { Typed } from './shapes'

// Derives the parameter and result types of an operation's methods from its row. A "word" is one parameter of the row, such as `state?`.

export type SplitWords<Text extends string, Before = never> = Text extends `${infer Word} ${infer Rest}`
  ? SplitWords<Rest, Before | Word>
  : Before | Text

type UpTo<Mark extends string, Text> = Text extends `${infer Start}${Mark}${string}` ? Start : Text
type WithoutSign<Word> = Word extends `${'-' | '+'}${infer Rest}` ? Rest : Word

/** The name of a parameter without its marks: `state` for `+state?=key`. */
export type NameOf<Word> = UpTo<'=', UpTo<'@', UpTo<':', UpTo<'(', UpTo<'?', WithoutSign<Word>>>>>>

type RequiredName<Word> = Word extends `${string}?${string}` | '*bearer' | '' ? never : NameOf<Word>
type OptionalName<Word> = Word extends `${string}?${string}` ? NameOf<Word> : never

type Scalar = string | number | boolean
/** Values that can be sent in a query. */
type QueryValue = Scalar | Date | readonly Scalar[] | ReadonlySet<Scalar> | { readonly [key: string]: QueryValue }

/** A file for a multipart form. React Native accepts the file's URI. */
type FormFile = Blob | { uri: string; name?: string; type?: string }

/** The type that a caller passes for a parameter. */
type Value<Records, Word, Path> = Word extends `${string}:file`
  ? FormFile
  : Word extends `${string}:json`
    ? unknown
    : Word extends `${string}:${infer Type}`
      ? Typed<Records, UpTo<';', Type>, null>
      : Word extends `${string}(${infer Values})${string}`
        ? Choice<Values>
        : Word extends `xCustomerID${string}` | `${string}@${string}`
          ? Scalar
          : Path extends `${string}{${NameOf<Word> & string}}${string}`
            ? Scalar
            : QueryValue

export type Choice<Values extends string, Before = never> = Values extends `${infer Value}|${infer Rest}`
  ? Choice<Rest, Before | Value>
  : Before | Values

type ParametersOf<Records, Route, Word extends string> = { [W in Word as RequiredName<W> & string]: Value<Records, W, Route> } & {
  [W in Word as OptionalName<W> & string]?: Value<Records, W, Route> | null
}

type Arguments<Records, R extends OperationRow, Given = ParametersOf<Records, R[0], SplitWords<R[1]>>> = R[1] extends ''
  ? [override?: InitOverride]
  : object extends Given
    ? [parameters?: Given, override?: InitOverride]
    : [parameters: Given, override?: InitOverride]

type Result<Records, R extends OperationRow> = R[2] extends 'nothing' ? undefined : R[2] extends 'text' ? unknown : Typed<Records, R[2]>

/** The type of the method that returns the parsed response body. */
export type Plain<Records, R> = R extends OperationRow
  ? (...given: Arguments<Records, R>) => Promise<Result<Records, R> | (R[3] extends number ? null : never)>
  : never

/** The type of the method with the suffix "Raw", which returns the response before its body is read. */
export type Raw<Records, R> = R extends OperationRow ? (...given: Arguments<Records, R>) => Promise<ApiResponse<Result<Records, R>>> : never
