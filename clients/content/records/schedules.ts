// The types of members are explained at `Kind` in clients/runtime/records.ts.

export const schedules = {
  AddScheduleExceptionCommandDto: { recurrenceExceptions: 'json' },
  AddScheduleExceptionResultDto: { finalInstance: 'json', recurrenceExceptions: 'json' },
  BizOrqContentDtoEventEventScheduleDto: { end: 'text', eventId: 'text', isFullDay: 'flag', start: 'text', timesDisplayedInVenue: 'json' },
  EventInstanceDto: { eventId: 'text', scheduleInstances: 'EventInstanceScheduleDto[]' },
  EventInstanceScheduleDto: { end: 'text', isFullDay: 'flag', start: 'text', timesDisplayedInVenue: 'json' },
  InstanceDto: { endTime: 'stamp', startTime: 'stamp' },
  PoiEventScheduleDto: { end: 'stamp', start: 'stamp' },
  ScheduleCreateDto: {
    durationSecs: 'number',
    instances: 'InstanceDto[]',
    priority: 'number',
    recurrence: 'json',
    recurrenceExceptions: 'json',
    scheduleKey: 'text',
    scheduleType: ['basic', 'reservation'],
  },
  ScheduleDTO: { end: 'stamp', start: 'stamp', themeId: 'id' },
  ScheduleEntryDto: { end: 'stamp', fullDay: 'flag', id: 'id', start: 'stamp', timesDisplayedInVenue: 'json' },
  ScheduleGroupCreateDto: { schedules: 'ScheduleCreateDto[]' },
  ScheduleGroupDto: { id: 'id', schedules: 'ScheduleDTO[]' },
  ScheduleInstanceDto: { end: 'stamp', id: 'id', scheduleGroup: 'IdReference', scheduleId: 'id', start: 'stamp' },
} as const
