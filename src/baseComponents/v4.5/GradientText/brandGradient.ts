/** From left to right. */
export const brandGradient = {
  colors: ['#6F32BB', '#7230FF', '#B377FE', '#7331FE', '#6F32BD'],
  locations: [0, 0.33, 0.55, 0.76, 1],
} as const;
