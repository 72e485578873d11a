/** The customer's type scale, in its own font. */
export const zanoTypography = {
  h1: 'font-sora-extrabold text-[32px] leading-[38px]',
  h2: 'font-sora-bold text-[28px] leading-[32px]',
  h3: 'font-sora-bold text-[24px] leading-[32px]',
  h4: 'font-sora-bold text-[20px] leading-[28px]',
  h5: 'font-sora-bold text-[16px] leading-[24px]',
  subtitle1: 'font-sora-semibold text-[14px] leading-[20px] tracking-[0.25px]',
  subtitle2: 'font-sora-semibold text-[12px] leading-[16px] tracking-[0.25px]',
  body1: 'font-sora text-[16px] leading-[24px]',
  body2: 'font-sora text-[14px] leading-[20px]',
  button: 'font-sora-bold text-[16px] leading-[24px] tracking-[0.15px]',
  tile: 'font-sora-bold text-[11px] leading-[14px] tracking-[0.15px] uppercase',
  caption: 'font-sora text-[12px] leading-[16px]',
  overline: 'font-sora-semibold text-[10px] leading-[16px] tracking-[0.4px] uppercase',
}
