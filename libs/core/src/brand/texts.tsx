import { createContext, type PropsWithChildren, useContext } from 'react'

/** Texts by their id. */
export type LocaleTable = Readonly<Record<string, string | undefined>>

/** Returns the text for an id, or the id itself if there is none. */
export type ResolveText = (textId: string) => string

const showId: ResolveText = (textId) => textId

const TextsContext = createContext(showId)

export const useResolveText = () => useContext(TextsContext)

export function TranslationProvider({ resolveText = showId, children }: PropsWithChildren<{ resolveText?: ResolveText }>) {
  return <TextsContext value={resolveText}>{children}</TextsContext>
}
