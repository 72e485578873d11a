export type TipboardImage = {
  /** a path on the image service, or an absolute URL */
  src?: string
  /** "MAIN", "STICKER", "THUMBNAIL", "ICON" or another kind */
  type?: string
  /** what the image service does with it: "fit-in/64x64" resizes it, "0x0:10x10" cuts out the part between two corners */
  crop?: string
}

export type PoiCategory = { id?: string; label?: string; displayOrder?: number; images?: TipboardImage[] }

export type TipboardAttribute = {
  id?: string
  name?: string
  type?: string
  label?: string
  /** a text, or a list of values with a `label` or an `id` */
  value?: unknown
  images?: TipboardImage[]
}

export type TipboardExtension = { id?: string; value?: object }

/** A button in the popup. Without `onCtaPress`, it opens `link`, or else `url`, or else `appNav`. */
export type TipboardCta = { label?: string; link?: string; url?: string; appNav?: string; kind?: string }

export type TipboardTandriAction = { title?: string; text?: string; type?: string; key?: string; disabled?: boolean }

/**
 * The virtual queue's data about a place. It has a time available if `attractionState` is "now" and `productState` is "available". Only the
 * place in the popup needs `actions`.
 */
export type TipboardTandriState = {
  attractionId?: string
  attractionState?: string
  productState?: string
  actions?: TipboardTandriAction[]
  actionsLoading?: boolean
}

/** A place in the guide. Pass the same object while it has not changed, so that its row does not re-render. */
export type TipboardPoi = {
  id: string
  name?: string
  title?: string
  label?: string
  description?: string
  state?: string
  type?: string
  location?: { lat?: number; lon?: number; lng?: number }
  images?: TipboardImage[]
  displayCategories?: PoiCategory[]
  attributes?: TipboardAttribute[]
  extensions?: TipboardExtension[]
  callsToAction?: TipboardCta[]
  mountainArea?: string
  tandri?: TipboardTandriState
}
