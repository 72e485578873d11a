import type { Configuration } from './configuration'
import type { Enumeration, EnumerationName, Values } from './enumerations'
import type { Choice, NameOf, Plain, Raw, SplitWords } from './methods'
import type { OperationRow } from './operations'
import type { runtimeOf } from './runtime'
import type { Shape } from './shapes'

type Runtime = ReturnType<typeof runtimeOf>

type Api<Records, Operations, Name extends keyof Operations> = InstanceType<Runtime['BaseAPI']> & {
  [O in keyof Operations[Name]]: Plain<Records, Operations[Name][O]>
} & {
  [O in keyof Operations[Name] & string as `${O}Raw`]: Raw<Records, Operations[Name][O]>
}

type Apis<Records, Operations> = { [A in keyof Operations]: new (configuration?: Configuration) => Api<Records, Operations, A> }

type Readers<Records> = { [N in keyof Records & string as `${N}FromJSON`]: (json: unknown) => Shape<Records, N> } & {
  [N in keyof Records & string as `${N}FromJSONTyped`]: (json: unknown, ignoreDiscriminator: boolean) => Shape<Records, N>
}

type Writers<Records> = { [N in keyof Records & string as `${N}ToJSON`]: (record?: Shape<Records, N, null> | null) => unknown } & {
  [N in keyof Records & string as `${N}ToJSONTyped`]: (record?: Shape<Records, N, null> | null, ignoreDiscriminator?: boolean) => unknown
}

type InstanceChecks<Records> = { [N in keyof Records & string as `instanceOf${N}`]: (value: unknown) => boolean }

/** The name of an enumeration and the union of its values. */
type Named<Name, Value> = { name: Name; value: Value }

type EnumerationsOfRecords<Records> = {
  [N in keyof Records & string]: Records[N] extends Values
    ? Named<N, Records[N][number]>
    : {
        [M in keyof Records[N] & string]: Records[N][M] extends string
          ? never
          : Records[N][M] extends Values
            ? Named<EnumerationName<N, M>, Exclude<Records[N][M][number], '!'>>
            : Records[N][M] extends readonly [infer Listed extends Values]
              ? Named<EnumerationName<N, M>, Listed[number]>
              : never
      }[keyof Records[N] & string]
}[keyof Records & string]

type EnumerationOfParameter<Operation extends string, Word> = Word extends `${string}(${infer Values})${string}`
  ? Named<EnumerationName<Operation, NameOf<Word> & string>, Choice<Values>>
  : never

type EnumerationsOfOperations<Operations> = {
  [A in keyof Operations]: {
    [O in keyof Operations[A] & string]: Operations[A][O] extends OperationRow
      ? Operations[A][O][1] extends `${string}(${string}`
        ? EnumerationOfParameter<O, SplitWords<Operations[A][O][1]>>
        : never
      : never
  }[keyof Operations[A] & string]
}[keyof Operations]

type Enumerations<Records, Operations> = {
  [E in EnumerationsOfRecords<Records> | EnumerationsOfOperations<Operations> as E['name']]: Enumeration<E['value'] & string>
}

/**
 * Everything that a client exports under its one name. Pass the tables as interfaces: compiler errors then show their names instead of
 * their whole content.
 */
export type Namespace<Records, Operations> = Runtime &
  Apis<Records, Operations> &
  Readers<Records> &
  Writers<Records> &
  InstanceChecks<Records> &
  Enumerations<Records, Operations>
