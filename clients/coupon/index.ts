/*
 * Builds the coupon client from this folder's two tables and derives its type from the same
 * tables, so a changed row alters both the object and its type.
 */
import { createClient } from '../runtime/createClient'
import type { Namespace } from '../runtime/namespace'
import type { Shape } from '../runtime/shapes'
import { operations } from './operations'
import { records } from './records'

interface Records extends Readonly<typeof records> {}
interface Operations extends Readonly<typeof operations> {}

export interface UserCouponApi extends Namespace<Records, Operations> {}
export const UserCouponApi: UserCouponApi = createClient('http://coupon.invalid', { records, operations })

export type CouponRecord<Name extends keyof Records> = Shape<Records, Name>
