import { createContext, type PropsWithChildren, useContext } from 'react'

/** Texts by their id. */
export type LocaleTable = Readonly<Record<string, string | undefined>>

/** Turns a text id into the text to show; an id without a text stands for itself. */
export type ResolveText = (textId: string) => string

const asItStands: ResolveText = (textId) => textId

const TextsContext = createContext(asItStands)

export const useResolveText = () => useContext(TextsContext)

export function TranslationProvider({ resolveText = asItStands, children }: PropsWithChildren<{ resolveText?: ResolveText }>) {
  return <TextsContext value={resolveText}>{children}</TextsContext>
}
