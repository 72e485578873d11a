const faces = (names: string) => names.split(' ').map((name) => `${name}.webp`)

/** The avatars that guests can choose from. Their drawings are in `art/avatars/`. */
export const zanoAvatarGroups: { title: string; avatars: string[] }[] = [
  { title: 'In the woods', avatars: faces('fox bear rabbit hedgehog owl deer') },
  { title: 'Far from home', avatars: faces('lion penguin panda elephant tiger giraffe monkey zebra sloth') },
  { title: 'Next door', avatars: faces('cat dog hamster parrot guinea-pig') },
  { title: 'By the pond', avatars: faces('frog duck otter turtle beaver heron') },
  { title: 'Out at sea', avatars: faces('whale octopus seal crab puffer narwhal') },
  {
    title: 'In a dream',
    avatars: faces('unicorn dragon phoenix moon-cat star-bear cloud-sheep snow-owl clover-pig sun-lion candy-mouse night-fox ghost robot'),
  },
]

export const zanoAvatars = zanoAvatarGroups.flatMap(({ avatars }) => avatars)
