import { alert } from '@device/alert'

export const showNoInternetAlert = () => alert('No Internet Connection', 'Please reconnect to the internet and try again.')
