/** What a point in the park says of itself as a ride; `externalKey` is the attraction's id in the queue. */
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
