import { FetchError } from '@core/state/session/fetchJson'
import { type Fields, isRecord } from '@core/state/store/isRecord'

/**
 * Details of a cart error, for the log. `data` is the service's reply, which may give access to a cart or an order: pass it through `redact`
 * before you log it.
 */
export type StoreCartErrorDetails = {
  message: string
  name?: string
  status?: number
  statusText?: string
  url?: string
  data?: unknown
  /** set if a request failed, which has already been logged */
  request?: Record<string, unknown>
}

const fieldsOf = (value: unknown): Fields => (isRecord(value) ? value : {})

const withoutIds = (url: string) =>
  url.replace(/(\/v1\/cart\/)[^/?#]+/, '$1[cart-id]').replace(/(\/v1\/order\/)[^/?#]+\/[^/?#]+/, '$1[order-token]/[customer-token]')

/** Removes secrets from a URL for the log. */
export function redactCartUrl(url: string): string {
  if (!URL.canParse(url)) return withoutIds(url)
  const { origin, pathname } = new URL(url)
  return origin + withoutIds(pathname)
}

function messageOf(failure: unknown): string {
  if (typeof failure === 'string') return failure
  const { message } = fieldsOf(failure)
  return typeof message === 'string' ? message : 'Unknown Brevant Headless cart error'
}

/** Converts an error to details for the log. Also accepts such details, and keeps their values. */
export function getStoreCartErrorDetails(failure: unknown, request?: Fields): StoreCartErrorDetails {
  const message = messageOf(failure)
  if (failure instanceof FetchError) {
    const { name, response, data } = failure
    return { name, status: response.status, statusText: response.statusText, url: redactCartUrl(response.url), data, message, request }
  }
  if (failure instanceof Error) return { name: failure.name, message, request }
  if (isRecord(failure)) return { ...failure, message, request: request ?? (failure.request as Fields | undefined) }
  return { message, request }
}

export function formatStoreCartErrorDetails(failure: unknown): string {
  const details = getStoreCartErrorDetails(failure)
  try {
    return JSON.stringify(details, null, 2)
  } catch {
    return details.message
  }
}

/** Whether the error means that the saved cart no longer exists or has been paid for, so that a new one is needed. */
export function isUnusableSavedCartError(failure: unknown): boolean {
  const { response, data, status = fieldsOf(response).status } = fieldsOf(failure)
  if (status === 404 || status === 410) return true

  // the service reports a cart that has been paid for as an internal error
  const { code, message } = fieldsOf(fieldsOf(data).meta)
  const saysPaid = [message].flat().some((text) => typeof text === 'string' && text.toLowerCase().includes('cart is already purchased'))
  return status === 500 && (code === 408 || saysPaid)
}
