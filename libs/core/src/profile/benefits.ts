import { HeartIcon } from 'phosphor-react-native/src/icons/Heart'
import { InfoIcon } from 'phosphor-react-native/src/icons/Info'
import { PersonSimpleSkiIcon } from 'phosphor-react-native/src/icons/PersonSimpleSki'
import { SealPercentIcon } from 'phosphor-react-native/src/icons/SealPercent'
import { TicketIcon } from 'phosphor-react-native/src/icons/Ticket'
import { TimerIcon } from 'phosphor-react-native/src/icons/Timer'
import type { Benefit, BenefitKind } from './profileOverrides'

/** The benefits of an account. `iconColor` is the name of a brand colour or a CSS colour. */
export const benefits = {
  passes: { Icon: TicketIcon, textId: 'AccessPassesVouchers', iconColor: '#30654A' },
  offersDeals: { Icon: SealPercentIcon, textId: 'GetExclusiveOffers', iconColor: 'colourMessageExpiresTag' },
  infoOutline: { Icon: InfoIcon, textId: 'NeverMissAnnouncements', iconColor: '#30654A' },
  heart: { Icon: HeartIcon, textId: 'SetAppPreferences', iconColor: 'colourHomeHeader' },
  ski: { Icon: PersonSimpleSkiIcon, textId: 'TrackSkiStats', iconColor: 'colourHomeHeader' },
  wait: { Icon: TimerIcon, textId: 'WaitLess', iconColor: '#111827' },
} satisfies Record<BenefitKind, { Icon: typeof TicketIcon; textId: string; iconColor: string }>

export const defaultBenefits: Benefit[] = [{ kind: 'passes' }, { kind: 'offersDeals' }, { kind: 'infoOutline' }, { kind: 'heart' }]
