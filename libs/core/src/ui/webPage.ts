/**
 * What stands above a web page: nothing, nothing but the status bar on the header's colour, the app's logo, or the title.
 */
export type HeaderMode = 'none' | 'noneSafeArea' | 'logo' | 'title'

/** The whole screen, or a sheet that leaves a tenth of it free. */
export type PresentationMode = 'slideOverRightToLeftFull' | 'sheetUp90'
