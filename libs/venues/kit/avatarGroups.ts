const files = (names: string) => names.split(' ').map((name) => `${name}.webp`)

/** The avatars that guests can choose from. Their drawings are in `art/avatars/`. */
export const zanoAvatarGroups: { title: string; avatars: string[] }[] = [
  { title: 'In the woods', avatars: files('fox bear rabbit hedgehog owl deer') },
  { title: 'Far from home', avatars: files('lion penguin panda elephant tiger giraffe monkey zebra sloth') },
  { title: 'Next door', avatars: files('cat dog hamster parrot guinea-pig') },
  { title: 'By the pond', avatars: files('frog duck otter turtle beaver heron') },
  { title: 'Out at sea', avatars: files('whale octopus seal crab puffer narwhal') },
  {
    title: 'In a dream',
    avatars: files('unicorn dragon phoenix moon-cat star-bear cloud-sheep snow-owl clover-pig sun-lion candy-mouse night-fox ghost robot'),
  },
]

export const zanoAvatars = zanoAvatarGroups.flatMap(({ avatars }) => avatars)
