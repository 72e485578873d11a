/*
 * Passes the entitlement tables to `createClient` when the module loads; importers share the
 * resulting constant, and `EntitlementRecord` finds the type of a record by its key in the table.
 */
import { createClient } from '../runtime/createClient'
import type { Namespace } from '../runtime/namespace'
import type { Shape } from '../runtime/shapes'
import { operations } from './operations'
import { records } from './records'

interface Records extends Readonly<typeof records> {}
interface Operations extends Readonly<typeof operations> {}

export interface EntitlementServiceV3Api extends Namespace<Records, Operations> {}
export const EntitlementServiceV3Api: EntitlementServiceV3Api = createClient('http://entitlement.invalid', { records, operations })

export type EntitlementRecord<Name extends keyof Records> = Shape<Records, Name>
