/** The first screen of a tab's stack. */
export const getInitialStackScreenName = (tab: string) => (tab === 'Messaging' ? 'MessagingInbox' : `${tab}Screen`)
