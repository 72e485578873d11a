// The types of members are explained at `Kind` in clients/runtime/records.ts.

import { days } from './valueSets'

const availabilities = ['AVAILABLE', 'UNAVAILABLE'] as const

export const schedules = {
  CommerceItemSchedule: {
    beginningOfAvailability: 'stamp',
    content: 'json',
    dataSynchronization: 'json',
    daysOfWeekAvailable: [days],
    displayName: 'json',
    endOfAvailability: 'stamp',
    id: 'json',
    logicalId: 'json',
    recurrenceRules: 'CommerceItemScheduleRecurrence[]',
    value: availabilities,
  },
  CommerceItemScheduleResponse: {
    beginningOfAvailability: 'stamp',
    content: 'json',
    daysOfWeekAvailable: [days],
    displayName: 'json',
    endOfAvailability: 'stamp',
    id: 'json',
    recurrenceRules: 'CommerceItemScheduleRecurrence[]',
    value: availabilities,
  },
  CommerceItemScheduleRecurrence: { endTime: 'stamp', operation: 'json', recur: 'RecurrenceRule', startTime: 'stamp' },
  RecurrenceRule: { byday: [days], freq: 'json' },
  AdminSchedule: { recurrenceRules: 'AdminScheduleRecurrence[]' },
  AdminScheduleRecurrence: { endTime: 'stamp', recur: 'AdminRecurrenceRule', startTime: 'stamp' },
  AdminRecurrenceRule: { byday: [days] },
} as const
