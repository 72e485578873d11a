import { AnalyticsEvents, report } from '@core/state/store/analytics'

export type ShownRoute = { name: string }

/** Reports screen views to analytics. */
export const ScreenViewLogger = {
  getScreenViewParams: ({ name }: ShownRoute) => ({ screen_name: name, screen_class: name, title: '', id: '' }),

  /** Compares only names: the same screen with other params is not a new screen view. */
  routeChanged: (before?: ShownRoute, now?: ShownRoute) => !before || !now || before.name !== now.name,

  logRoute: (route: ShownRoute) => report(AnalyticsEvents.VIEW, ScreenViewLogger.getScreenViewParams(route)),
}
