import { uuid } from '@device/random'

/** The install's id is a UUID without its first hyphen: the platform knows installs in this form. */
export const generateAppUserId = (): string => uuid().replace('-', '')
