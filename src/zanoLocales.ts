import { defaultBrand } from '@core/index'

/** The core's texts, with the customer's changes. */
export const zanoLocales = {
  ...defaultBrand.locales,
  OnboardingLocationDescription:
    'Turn on location so we can show you wait times nearby, help you find your favorite rides, and make sure you never miss something fun around the corner.',
  OnboardingNotificationDescription:
    'Enable notifications to get updates on showtimes, special offers, and real-time alerts when something exciting is happening in the park.',
  OnboardingContinueAsGuest: 'Quick Start',
  OnboardingAvatarDescription: 'Select the image that represents you best.',
  OnboardingName: "Let's Start\nWith Your Name",
  OnboardingNameDescription: "Let's get personal.",
  OnboardingPermissions: 'Perfect Your Experience',
  OnboardingPreferences: 'Your Preferences',
  OnboardingPreferencesDescription: 'Tells us a bit so we can tailor the park to you.',
  OnboardingFinal: "You're All Set",
  OnboardingFinalButton: "Let's go!",
  OnboardingFinalDescription: 'Now, get out there!',
  OnboardingAccountAccessTitle: 'How would you like to get started?',
  OnboardingAccountAccessDescription:
    'Choose the experience that works for you. Sign in or create an account to unlock the full app experience or get started quickly with just a few details.',
  TrackSkiStats: 'Track your park stats and experiences',
  PerfectExperience: 'Cindora, Marivel, Aquenza, Ombrey, Korrabin: pick one',
  SelectYourMonthAndDay: 'Please add your birthday here:',
  BirthdayPrivacyDisclaimer: "We'll use this to personalise your experience and celebrate with you!",
  UnlockBirthdayPerks: 'Save my birthday!',
  BirthdaySavedMessage: "Thanks! We'll make sure to celebrate with you.",
}
