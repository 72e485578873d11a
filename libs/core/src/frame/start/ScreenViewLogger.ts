import { AnalyticsEvents, report } from '@core/state/store/analytics'

export type ShownRoute = { name: string }

/** Reports which screen the guest sees. */
export const ScreenViewLogger = {
  getScreenViewParams: ({ name }: ShownRoute) => ({ screen_name: name, screen_class: name, title: '', id: '' }),

  /** Other parameters alone do not make another screen. */
  routeChanged: (before?: ShownRoute, now?: ShownRoute) => !before || !now || before.name !== now.name,

  logRoute: (route: ShownRoute) => report(AnalyticsEvents.VIEW, ScreenViewLogger.getScreenViewParams(route)),
}
