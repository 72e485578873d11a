import picture from '../../assets/profile-hero-default.webp'

/** Header image of the profile screens, if the brand has none. */
export const ProfileHeroDefault = picture
