import angry_furious from '../../../assets/reactions/angry_furious.png';
import congratulations_party from '../../../assets/reactions/congratulations_party.png';
import crazy_love_heart from '../../../assets/reactions/crazy_love_heart.png';
import crying_sad from '../../../assets/reactions/crying_sad.png';
import curious from '../../../assets/reactions/curious.png';
import excited from '../../../assets/reactions/excited.png';
import explosive_meltdown from '../../../assets/reactions/explosive_meltdown.png';
import fake_happy from '../../../assets/reactions/fake_happy.png';
import greedy_money from '../../../assets/reactions/greedy_money.png';
import laugh_lol from '../../../assets/reactions/laugh_lol.png';
import laugh_rofl from '../../../assets/reactions/laugh_rofl.png';
import like_a_boss_cool from '../../../assets/reactions/like_a_boss_cool.png';
import love_hearts from '../../../assets/reactions/love_hearts.png';
import pleading_cute from '../../../assets/reactions/pleading_cute.png';
import pokerface from '../../../assets/reactions/pokerface.png';
import relieved_laughter from '../../../assets/reactions/relieved_laughter.png';
import sad_sweat from '../../../assets/reactions/sad_sweat.png';
import scare_frightened from '../../../assets/reactions/scare_frightened.png';
import smile_laugh from '../../../assets/reactions/smile_laugh.png';
import stunned_game_over from '../../../assets/reactions/stunned_game_over.png';
import stunned_wow from '../../../assets/reactions/stunned_wow.png';
import tongue_out_smile from '../../../assets/reactions/tongue_out_smile.png';
import wink_kiss from '../../../assets/reactions/wink_kiss.png';
import worry_sad from '../../../assets/reactions/worry_sad.png';

/** The faces of the first reactions. */
const reactionImages = {
  angry_furious,
  congratulations_party,
  crazy_love_heart,
  crying_sad,
  curious,
  excited,
  explosive_meltdown,
  fake_happy,
  greedy_money,
  laugh_lol,
  laugh_rofl,
  like_a_boss_cool,
  love_hearts,
  pleading_cute,
  pokerface,
  relieved_laughter,
  sad_sweat,
  scare_frightened,
  smile_laugh,
  stunned_game_over,
  stunned_wow,
  tongue_out_smile,
  wink_kiss,
  worry_sad,
} as const;

export default reactionImages;
