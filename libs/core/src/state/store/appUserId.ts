import { uuid } from '@device/random'

/** The ID of an installation: a UUID without its first hyphen, which is the format that the platform expects. */
export const generateAppUserId = (): string => uuid().replace('-', '')
