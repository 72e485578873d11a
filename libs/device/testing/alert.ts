import type { Choice } from '../src/alert'
import { phone } from './phone'

export type { Choice }

export function alert(title: string, message?: string, choices: Choice[] = []): Promise<number> {
  const shown = choices.length > 0 ? choices : [{ text: 'OK' }]
  return new Promise((resolve) => {
    phone.alerts.push({ title, message, choices: shown.map(({ text }) => text), answer: resolve })
  })
}
