// The types of members are explained at `Kind` in clients/runtime/records.ts.

export const hours = {
  EventDayDto: { date: 'text', hours: 'EventHoursDto[]' },
  EventDaysDto: { days: 'EventDayDto[]' },
  EventHoursDto: {
    displaySchedule: 'json',
    label: 'text',
    missingTranslations: 'json',
    schedule: 'EventScheduleDto',
    status: ['OPEN', 'CLOSED'],
    statusLabel: 'text',
    url: 'text',
  },
  EventScheduleDto: { end: 'text', start: 'text' },
  VenueHourDto: { close: 'json', description: 'json', isOpen: 'json', open: 'json' },
  VenueHoursDto: {
    extensions: 'ContentExtensionDto[]',
    id: 'text',
    label: 'text',
    missingTranslations: 'json',
    owner: 'OwnerDto',
    scheduleGroup: 'ScheduleGroupDto',
    url: 'text',
  },
  VenueHoursItemDto: {
    createdDate: 'stamp',
    extensions: 'ContentExtensionDto[]',
    id: 'text',
    label: 'text',
    lastChanged: 'stamp',
    missingTranslations: 'json',
    owner: 'OwnerDto',
    url: 'text',
  },
  VenueHoursListDto: { content: 'VenueHoursItemDto[]' },
  VenueHoursRankDto: { ids: 'VenurHoursIdDto[]', owner: 'OwnerDto' },
  // misspelled by the service
  VenurHoursIdDto: { id: 'text' },
} as const
