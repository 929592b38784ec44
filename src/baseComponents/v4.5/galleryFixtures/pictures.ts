const media = 'https://media.talvimo.test';

/** Where the pictures of the samples would lie. */
export const pictures = {
  userAvatar: `${media}/default/user-avatar.png`,
  groupAvatar: `${media}/default/group-avatar.png`,
  cover: `${media}/default/cover.png`,
  uploaded: `${media}/uploads/5d0a8a52-6f0e-4b0b-8f7e-2f1f6a3f9d10.jpeg`,
  icon: `${media}/images/8c1d2a70-93f4-4c5e-a1b6-0e7d5c4b3a29.png`,
};
export const mediaHost = media;
