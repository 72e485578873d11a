import { phone } from './phone'
import { storage } from './storage'

export const { getItem, setItem, removeItem } = storage(() => phone.stored)
