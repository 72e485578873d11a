/*
 * Creates the message client from its record and operation tables; the interface and the constant
 * share one name, so a single import gives both the type and the value.
 */
import { createClient } from '../runtime/createClient'
import type { Namespace } from '../runtime/namespace'
import type { Shape } from '../runtime/shapes'
import { operations } from './operations'
import { records } from './records'

interface Records extends Readonly<typeof records> {}
interface Operations extends Readonly<typeof operations> {}

export interface UserMessageServiceApi extends Namespace<Records, Operations> {}
export const UserMessageServiceApi: UserMessageServiceApi = createClient('http://message.invalid', { records, operations })

export type MessageRecord<Name extends keyof Records> = Shape<Records, Name>
