/** The current status of a ride, as an extension of its POI. `externalKey` is the ride's id in the virtual queue. */
type TandriStatusExtension = {
  id: 'internalLegacyCurrentStatus'
  value: {
    poiId: string
    isOpen: boolean
    waitTime: number
    externalKey: string
    lastChanged: string
    lastUpdateTime: string
    operationalStatus: string
  }
}

const types: Record<keyof TandriStatusExtension['value'], string> = {
  poiId: 'string',
  isOpen: 'boolean',
  waitTime: 'number',
  externalKey: 'string',
  lastChanged: 'string',
  lastUpdateTime: 'string',
  operationalStatus: 'string',
}

export function isTandriCurrentStatusExtension(extension?: { id?: unknown; value?: unknown } | null): extension is TandriStatusExtension {
  if (extension?.id !== 'internalLegacyCurrentStatus') return false
  const value = (extension.value ?? {}) as Record<string, unknown>
  return Object.entries(types).every(([field, type]) => typeof value[field] === type)
}
