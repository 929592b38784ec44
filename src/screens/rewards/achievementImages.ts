import type { ImageSource } from '../../baseComponents/Image/formatSource';
import { imageRegistry } from '../../baseComponents/images';
import { MISSION_KEY } from '../../config/sharedConstants/mission';
import { own } from '../../utils/own';

const { PERSONAL_REF } = MISSION_KEY;

/** The picture of an achievement's card, and the one on top of its sheet. */
const achievementImages: Record<string, { card: ImageSource; header: ImageSource }> = {
  [MISSION_KEY.ALL_SET_UP]: {
    card: imageRegistry.img_achivement_1,
    header: imageRegistry.img_achivement_1_header,
  },
  [PERSONAL_REF[10]]: { card: imageRegistry.img_achivement_2, header: imageRegistry.img_achivement_2_header },
  [MISSION_KEY.COMMUNITY_FOUNDING_LEADER]: {
    card: imageRegistry.img_achivement_3,
    header: imageRegistry.img_achivement_3_header,
  },
  [MISSION_KEY.COMMUNITY_TRAILBLAZER]: {
    card: imageRegistry.img_achivement_4,
    header: imageRegistry.img_achivement_4_header,
  },
  [PERSONAL_REF[50]]: { card: imageRegistry.img_achivement_5, header: imageRegistry.img_achivement_5_header },
  [PERSONAL_REF[100]]: {
    card: imageRegistry.img_achivement_6,
    header: imageRegistry.img_achivement_6_header,
  },
};

export const achievementImagesOf = (key: string) =>
  own(achievementImages, key) ?? { card: imageRegistry.img_achivement_locked, header: undefined };
