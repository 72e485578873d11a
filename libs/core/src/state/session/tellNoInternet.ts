import { alert } from '@device/alert'

export const tellNoInternet = () => alert('No Internet Connection', 'Please reconnect to the internet and try again.')
