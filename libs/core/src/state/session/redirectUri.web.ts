import { appAddress } from '@device/links'

/** A browser knows no scheme of the app: the pop-up comes back to a page of this site, which only closes it. */
export const redirectUri = () => appAddress('signed-in')
