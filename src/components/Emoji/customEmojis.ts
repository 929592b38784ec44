import qav_airplane from '../../../assets/emoji/animated/qav_airplane.gif';
import qav_diamond from '../../../assets/emoji/animated/qav_diamond.gif';
import qav_direct_hit from '../../../assets/emoji/animated/qav_direct_hit.gif';
import qav_fireworks from '../../../assets/emoji/animated/qav_fireworks.gif';
import qav_flying_rocket from '../../../assets/emoji/animated/qav_flying_rocket.gif';
import qav_globe from '../../../assets/emoji/animated/qav_globe.gif';
import qav_growing_heart from '../../../assets/emoji/animated/qav_growing_heart.gif';
import qav_party_popper from '../../../assets/emoji/animated/qav_party_popper.gif';
import qav_purple_heart from '../../../assets/emoji/animated/qav_purple_heart.gif';
import qav_smiling_face_with_hearts from '../../../assets/emoji/animated/qav_smiling_face_with_hearts.gif';
import qav_sparkles from '../../../assets/emoji/animated/qav_sparkles.gif';
import qav_whale from '../../../assets/emoji/animated/qav_whale.gif';
import react_clapping_hands from '../../../assets/emoji/reaction/static/react_clapping_hands.png';
import react_crying_face from '../../../assets/emoji/reaction/static/react_crying_face.png';
import react_fire from '../../../assets/emoji/reaction/static/react_fire.png';
import react_grinning_face_with_smiling_eyes from '../../../assets/emoji/reaction/static/react_grinning_face_with_smiling_eyes.png';
import react_hugging_face from '../../../assets/emoji/reaction/static/react_hugging_face.png';
import react_sparkling_heart from '../../../assets/emoji/reaction/static/react_sparkling_heart.png';
import react_thumbs_up from '../../../assets/emoji/reaction/static/react_thumbs_up.png';
import qav_check_mark from '../../../assets/emoji/static/qav_check_mark.png';
import qav_clapping_hands from '../../../assets/emoji/static/qav_clapping_hands.png';
import qav_clinking_beer_mugs from '../../../assets/emoji/static/qav_clinking_beer_mugs.png';
import qav_clinking_glasses from '../../../assets/emoji/static/qav_clinking_glasses.png';
import qav_crown from '../../../assets/emoji/static/qav_crown.png';
import qav_fire from '../../../assets/emoji/static/qav_fire.png';
import qav_flag from '../../../assets/emoji/static/qav_flag.png';
import qav_glowing_star from '../../../assets/emoji/static/qav_glowing_star.png';
import qav_handshake from '../../../assets/emoji/static/qav_handshake.png';
import qav_heart from '../../../assets/emoji/static/qav_heart.png';
import qav_heart_exclamation from '../../../assets/emoji/static/qav_heart_exclamation.png';
import qav_heart_gift from '../../../assets/emoji/static/qav_heart_gift.png';
import qav_hugging_face from '../../../assets/emoji/static/qav_hugging_face.png';
import qav_hundred_points from '../../../assets/emoji/static/qav_hundred_points.png';
import qav_light_bulb from '../../../assets/emoji/static/qav_light_bulb.png';
import qav_money_mouth_face from '../../../assets/emoji/static/qav_money_mouth_face.png';
import qav_money_with_wings from '../../../assets/emoji/static/qav_money_with_wings.png';
import qav_muscle_diamond from '../../../assets/emoji/static/qav_muscle_diamond.png';
import qav_partying_face from '../../../assets/emoji/static/qav_partying_face.png';
import qav_raising_hands from '../../../assets/emoji/static/qav_raising_hands.png';
import qav_revolving_hearts from '../../../assets/emoji/static/qav_revolving_hearts.png';
import qav_screaming from '../../../assets/emoji/static/qav_screaming.png';
import qav_smiling_face_with_heart_eyes from '../../../assets/emoji/static/qav_smiling_face_with_heart_eyes.png';
import qav_sparkling_heart from '../../../assets/emoji/static/qav_sparkling_heart.png';
import qav_star_struck from '../../../assets/emoji/static/qav_star_struck.png';
import qav_text from '../../../assets/emoji/static/qav_text.png';
import qav_text_x10k from '../../../assets/emoji/static/qav_text_x10k.png';
import qav_thumbs_up from '../../../assets/emoji/static/qav_thumbs_up.png';
import qav_tothemoon from '../../../assets/emoji/static/qav_tothemoon.png';
import qav_trophy from '../../../assets/emoji/static/qav_trophy.png';
import qav_unicorn from '../../../assets/emoji/static/qav_unicorn.png';
import qav_verified_user from '../../../assets/emoji/static/qav_verified_user.png';
import qav_violet from '../../../assets/emoji/static/qav_violet.png';
import qav_violet_moon from '../../../assets/emoji/static/qav_violet_moon.png';
import qav_warning from '../../../assets/emoji/static/qav_warning.png';
import qav_writing_hand from '../../../assets/emoji/static/qav_writing_hand.png';
import qav_x10k from '../../../assets/emoji/static/qav_x10k.png';

/** The emoji of the app's own, in the order of the picker. */
const images = {
  qav_check_mark,
  qav_clapping_hands,
  qav_clinking_beer_mugs,
  qav_clinking_glasses,
  qav_crown,
  qav_fire,
  qav_flag,
  qav_glowing_star,
  qav_handshake,
  qav_heart,
  qav_heart_exclamation,
  qav_heart_gift,
  qav_hugging_face,
  qav_hundred_points,
  qav_light_bulb,
  qav_money_mouth_face,
  qav_money_with_wings,
  qav_muscle_diamond,
  qav_partying_face,
  qav_raising_hands,
  qav_revolving_hearts,
  qav_screaming,
  qav_smiling_face_with_heart_eyes,
  qav_sparkling_heart,
  qav_star_struck,
  qav_text,
  qav_text_x10k,
  qav_thumbs_up,
  qav_tothemoon,
  qav_trophy,
  qav_unicorn,
  qav_violet,
  qav_violet_moon,
  qav_warning,
  qav_writing_hand,
  qav_x10k,
  qav_airplane,
  qav_diamond,
  qav_direct_hit,
  qav_fireworks,
  qav_flying_rocket,
  qav_globe,
  qav_growing_heart,
  qav_party_popper,
  qav_purple_heart,
  qav_smiling_face_with_hearts,
  qav_sparkles,
  qav_whale,
  qav_verified_user,
  react_thumbs_up,
  react_sparkling_heart,
  react_grinning_face_with_smiling_eyes,
  react_hugging_face,
  react_crying_face,
  react_clapping_hands,
  react_fire,
};

export type CustomEmojiName = keyof typeof images;

const table = new Map(Object.entries(images).map(([name, path]) => [name, { name, path }]));

export const customEmojis = [...table.values()];
export const getCustomEmojisByName = (name: string) => table.get(name);
