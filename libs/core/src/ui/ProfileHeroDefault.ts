import picture from '../../assets/profile-hero-default.webp'

/** What the profile screens show at their top where the brand gives no picture. */
export const ProfileHeroDefault = picture
