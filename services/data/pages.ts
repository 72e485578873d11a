/** Pages that CMS documents and records link to, by the last segment of their URL. */
export const pageTexts: Record<string, { title: string; text: string }> = {
  access: {
    title: 'Accessibility',
    text: 'All paths are free of steps. Guest Services lends wheelchairs, ear defenders and a quiet room.',
  },
  journey: {
    title: 'Getting here',
    text: 'A bus leaves the station every ten minutes and stops at the gate. Who comes by car finds room until noon on most days.',
  },
  prices: {
    title: 'Tickets and prices',
    text: 'A day is 42, for children under twelve 28, and nothing for those who are smaller than a lantern.',
  },
  lost: {
    title: 'Lockers and lost things',
    text: 'Lockers stand behind the gate. What was found waits at Guest Services until the end of the season.',
  },
  aid: { title: 'First aid', text: 'Ask anyone with a lantern on the sleeve. Somebody who can help is with you in three minutes.' },
  babies: {
    title: 'Feeding and changing',
    text: 'There is a quiet room with warm water and soft chairs beside each of the larger kitchens.',
  },
  privacy: { title: 'Privacy', text: 'We know what you tell us, and you can have it deleted in the app, under your profile.' },
  summer: { title: 'Summer nights', text: 'On Fridays and Saturdays the wheel turns until midnight, and the lanterns are lit at dusk.' },
  kitchen: {
    title: 'Hill Kitchen',
    text: 'Behind the Big Wheel, open until nine. The soup of the day comes with bread from our own oven.',
  },
  seats: { title: 'Seats on the hill', text: 'First come, first seated. The benches on the left see the wheel and the lamps at once.' },
  pass: { title: 'Season pass', text: 'Come as often as you like until the end of October, and bring a friend for half the price.' },
  tickets: { title: 'Your tickets', text: 'They are in the app, under your profile. Hold the code under the reader at the gate.' },
  photos: { title: 'Ride photos', text: 'Your pictures hang at the exit of the ride for an hour, and in the app for a year.' },
  webcams: { title: 'Webcams', text: 'A look over the park, new every half minute.' },
  webcam: { title: 'Webcam', text: 'The picture is new every half minute.' },
  weather: { title: 'Weather', text: 'Fair, with a light wind from the north-west.' },
  mountain: { title: 'On the mountain', text: 'Three of four lifts run, and eight of nine trails are open.' },
}
