import { phone } from './phone'

export async function allowTurning(allowed: boolean): Promise<void> {
  phone.mayTurn = allowed
}
