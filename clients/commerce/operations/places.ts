// The format of the rows is explained at `OperationRow` in clients/runtime/operations.ts.

export const placeOperations = {
  ScheduleApi: {
    getScheduleByIdUsingGET: ['GET /schedules/{scheduleId}', 'xCustomerID scheduleId', 'CommerceItemScheduleResponse'],
    getSchedulesUsingGET: ['GET /schedules', 'xCustomerID', 'CommerceItemScheduleResponse[]'],
  },

  NotificationApi: {
    saveInterestUsingPOST: [
      'POST /commerceEnabledNotifications/places/{placeId}/subscriptions',
      'xCustomerID placeId request:CommerceEnabledNotificationSubscriptionRequest',
      'nothing',
    ],
  },

  SubscriptionApi: {
    retrieveInterestUsingGET: [
      'GET /subscriptions/{placeId}',
      'xCustomerID page -perPage placeId',
      'CommerceEnabledNotificationSubscriptionResponse[]',
    ],
  },
} as const
