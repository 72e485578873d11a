import { appUrl } from '@device/links'

/** Browsers do not know the app's URL scheme, so the pop-up returns to a page of this site that only closes it. */
export const redirectUri = () => appUrl('signed-in')
