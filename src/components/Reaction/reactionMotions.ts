/** Frames of one round, all equally long; what a motion leaves out stays at rest. */
export interface ReactionMotion {
  /** Milliseconds of a round. */
  duration: number;
  scale?: number[];
  /** Degrees. */
  rotate?: number[];
  /** Shares of the picture's height. */
  rise?: number[];
}

const motions = new Map<string, ReactionMotion>([
  [
    'react_thumbs_up',
    { duration: 1400, rotate: [0, -16, 4, -10, 0, 0, 0], rise: [0, 0.1, 0, 0.06, 0, 0, 0] },
  ],
  ['react_sparkling_heart', { duration: 1200, scale: [1, 1.18, 1, 1.14, 1, 1, 1] }],
  [
    'react_grinning_face_with_smiling_eyes',
    { duration: 1300, rotate: [0, -9, 9, -9, 9, 0, 0, 0], rise: [0, 0.07, 0, 0.07, 0, 0, 0, 0] },
  ],
  ['react_hugging_face', { duration: 1700, scale: [1, 1.14, 0.95, 1.03, 1, 1, 1] }],
  ['react_crying_face', { duration: 2200, rotate: [0, -6, 0, 6, 0], rise: [0, -0.06, 0, -0.06, 0] }],
  [
    'react_clapping_hands',
    {
      duration: 1400,
      scale: [1, 0.9, 1.06, 0.9, 1.06, 0.9, 1, 1, 1],
      rotate: [0, -8, 0, -8, 0, -8, 0, 0, 0],
    },
  ],
  [
    'react_fire',
    { duration: 1000, scale: [1, 1.08, 0.98, 1.1, 1], rotate: [0, -3, 2, 3, 0], rise: [0, 0.03, 0, 0.04, 0] },
  ],
]);

const still: ReactionMotion = { duration: 1000 };
export const motionOf = (name: string) => motions.get(name) ?? still;

/** Fills a place of the reaction bar. */
export const movingReactionSize = 30;
