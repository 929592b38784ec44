import { getEnv } from '../config/env';
import { PREFIX_URL } from '../config/linkPrefixes';
import { SIGNUP_REF_TYPE } from '../config/sharedConstants/commonCodes';
import { t } from '../locales/i18n';
import { shareLink } from '../platform/share';
import { copyAndTell } from './copyAndTell';
import { useCommonController } from './session/commonController';

const shareDelay = 1000;

const linkOf = (code: string) => `${PREFIX_URL}${getEnv('SELF_DOMAIN')}/ref/${encodeURIComponent(code)}`;

/** Brings new members to the platform in the name of the current profile. */
export const getReferralLink = () =>
  `${linkOf(useCommonController.getState().myProfile.referralCode ?? '')}?type=${SIGNUP_REF_TYPE.PERSONAL.toLowerCase()}`;

/** Brings them to a community, whose own code this is. */
export const getCommunityReferralLink = linkOf;

/** Copies a link, and offers to pass it on once that has been read. */
export async function onCopy(link: string) {
  await copyAndTell(link, { content: 'common:text_link_copied_to_clipboard' });
  setTimeout(() => shareLink(link, t('common:text_referral_link')), shareDelay);
}
