import { phone } from './phone'

export async function allowRotation(allowed: boolean): Promise<void> {
  phone.isRotationAllowed = allowed
}
