import { mergeClasses } from './mergeClasses'

test.each([
  ['text-primary text-[20px]', 'text-canvas', 'text-[20px] text-canvas'],
  ['text-g0 text-xl', 'text-base text-white/70', 'text-base text-white/70'],
  ['leading-6', 'text-2xl', 'leading-6 text-2xl'],
  ['text-lg leading-4', 'text-[14px] leading-[20px]', 'text-[14px] leading-[20px]'],
  ['font-zu-bold', 'font-sora', 'font-sora'],
  ['font-medium', 'font-sora-bold', 'font-medium font-sora-bold'],
  ['border-2 border-g2', 'border-highlight', 'border-2 border-highlight'],
])('merges "%s" with "%s"', (earlier, later, merged) => {
  expect(mergeClasses(earlier, later)).toBe(merged)
})
