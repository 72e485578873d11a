/**
 * A hotspot, or a platform under repair, answers everything with its own page. Taken for an answer, it would cost the guest what he has, or
 * tell him that something is done.
 */
export function refusePage(text: string) {
  if (text.trimStart().startsWith('<')) throw new Error('A page came in place of the answer')
}
