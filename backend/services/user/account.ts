// A member's own profiles, settings, first steps and farewell.
import { createHash, randomUUID } from 'node:crypto';

import { mailCode, spendCode } from '../../codes.ts';
import { answer, body, type Call, done, languageOf, me, refuse, routes } from '../../http.ts';
import type { Member } from '../../state.ts';
import { endSession } from '../../tokens.ts';
import { newMember } from '../../world/people.ts';
import { checkNames, myAccount } from '../auth/people.ts';
import { uploadOf, urlOf } from '../uploads.ts';
import { profileOf } from './records.ts';

export const account = routes();

/** The address of a picture that the member has uploaded. */
function uploadedPicture(c: Call, id: string | undefined) {
  // Without an id the result is undefined, so a caller's ?? keeps the present picture; an id that
  // matches no upload is refused.
  if (!id) return;
  return urlOf(c.env.state, uploadOf(c, id) ?? refuse(400, 'api.validation_error'));
}

type ProfileBody = Member & { avatarId: string; backgroundImgId: string };
// oxfmt-ignore
const editable = ['gender', 'birthday', 'relationshipStatus', 'language', 'phone', 'countryCode', 'city', 'interests'] as const;

account.put('/me/profile', async (c) => {
  const sent = await body<ProfileBody>(c);
  const member = me(c);
  if (sent.id && sent.id !== member.id) refuse(403, 'api.forbidden');
  // The u flag makes 3 to 64 count code points, so a separate combining mark counts as one of
  // them. An empty name is not undefined and is refused here too.
  if (sent.fullname !== undefined && !/^[\p{L}\p{M}\s'’*-]{3,64}$/u.test(sent.fullname)) {
    refuse(400, 'user.fullname.invalid');
  }
  // Profiles of one account may share a number, so only other accounts count. With no phone sent
  // this can match members who have none either, which is why the refusal below also asks for
  // sent.phone.
  const isUsed = [...c.env.state.members.values()].some(
    ({ phone, countryCode, accountId }) =>
      phone === sent.phone && countryCode === sent.countryCode && accountId !== member.accountId,
  );
  if (sent.phone && isUsed) refuse(400, 'user.phone.existed', { message: 'This phone number is used' });
  // Only the listed fields are copied, so an id, accountId or isVerified in the body never reaches
  // the member. A field left out keeps its value, while null overwrites it.
  const changes = Object.fromEntries(
    editable.filter((field) => sent[field] !== undefined).map((field) => [field, sent[field]]),
  );
  Object.assign(member, changes);
  if (sent.fullname) member.fullname = sent.fullname.trim();
  member.avatar = uploadedPicture(c, sent.avatarId) ?? member.avatar;
  member.backgroundImgUrl = uploadedPicture(c, sent.backgroundImgId) ?? member.backgroundImgUrl;
  return c.json({ code: 'api.ok', data: profileOf(c, member), meta: { message: savedText(c) } });
});
const savedText = (c: Call) => (languageOf(c) === 'vi' ? 'Đã lưu hồ sơ.' : 'Your profile is saved.');

const choices = {
  visibilityPrivacy: ['ONLY_ME', 'COMMUNITY_MEMBERS', 'EVERYONE'],
  invitationPrivacy: ['MANUALLY_ACCEPT', 'HIDE_NOTIFICATION'],
  directMessagePrivacy: ['EVERYONE', 'NO_ONE', 'MANUAL'],
};
/**
 * Object.hasOwn keeps inherited names such as toString from being looked up as settings.
 */
const isChoice = (name: string, value: string) =>
  Object.hasOwn(choices, name) && choices[name as keyof typeof choices].includes(value);
account.get('/me/setting', (c) => answer(c, { language: me(c).locale, ...me(c).privacy }));
account.put('/me/setting', async (c) => {
  const { language, ...privacy } = await body<Member['privacy'] & { language: string }>(c);
  const member = me(c);
  if (language !== undefined && language !== 'en' && language !== 'vi') refuse(400, 'api.validation_error');
  // Every setting is checked before anything is stored, so one bad value leaves the language and
  // all privacy settings as they were.
  for (const [name, value] of Object.entries(privacy)) {
    if (!isChoice(name, value)) refuse(400, 'api.validation_error');
  }
  if (language) member.locale = language as Member['locale'];
  Object.assign(member.privacy, privacy);
  return done(c);
});

account.get('/me/onboarding', (c) =>
  answer(c, {
    needOnboarding: me(c).needOnboarding,
    currentStep: c.env.state.steps.get(c.get('userId')) ?? null,
  }),
);
account.put('/me/onboarding', async (c) => {
  const { isDone, currentStep } = await body<{ isDone: boolean; currentStep: string }>(c);
  // Onboarding can't be reopened here: once the flag is off, each later request is refused. If
  // isDone and currentStep come together, isDone wins and the step is not stored.
  if (!me(c).needOnboarding) refuse(400, 'user.onboarding.done');
  if (isDone) me(c).needOnboarding = false;
  else if (currentStep) c.env.state.steps.set(c.get('userId'), currentStep);
  return done(c);
});

/** The community or group through which the member came. */
account.get('/me/referrer', (c) => {
  const group = c.env.state.groups.get(myAccount(c).referrerGroupId ?? '');
  return answer(c, {
    group: group && { id: group.id, communityId: group.communityId, isCommunity: group.isCommunity },
  });
});

const mostProfiles = 2; // beside the main one
/**
 * In seconds, as the client gets it in limitCreatingTime; mayCreate multiplies by 1000 to compare
 * it with createdAt.
 */
const pause = 48 * 3600;
const newest = (c: Call) =>
  Math.max(...myAccount(c).profiles.map((id) => c.env.state.members.get(id)!.createdAt));
/**
 * The list of profiles includes the main one, hence the "or equal": with 2 profiles a third may be
 * added, with 3 it is refused. The newest must also be more than 48 hours old.
 */
const mayCreate = (c: Call) =>
  myAccount(c).profiles.length <= mostProfiles && newest(c) < c.env.state.now() - pause * 1000;

account.get('/profiles', (c) =>
  answer(
    c,
    myAccount(c).profiles.map((id) => profileOf(c, c.env.state.members.get(id)!)),
    { maxProfiles: mostProfiles, limitCreatingTime: pause, canCreateNewProfile: mayCreate(c) },
  ),
);
account.post('/profiles', async (c) => {
  const { username, fullname, interests, avatarId, backgroundImgId } = await body<ProfileBody>(c);
  const names = checkNames(c.env.state, username, fullname);
  if (!mayCreate(c)) refuse(400, 'user.profile.limit_exceeded');
  const member = newMember(randomUUID, myAccount(c), names, c.env.state.now());
  // The spread comes first so that the fields below it win over those from newMember. Locale and
  // language are taken from the profile in use, and interests that are no array become an empty
  // list.
  c.env.state.members.set(member.id, {
    ...member,
    locale: me(c).locale,
    language: me(c).language,
    interests: Array.isArray(interests) ? interests : [],
    avatar: uploadedPicture(c, avatarId),
    backgroundImgUrl: uploadedPicture(c, backgroundImgId),
    needOnboarding: false,
  });
  return answer(c, profileOf(c, c.env.state.members.get(member.id)!));
});

const cannotDelete = 'user.deletion.community_owner.cannot.delete';
account.post('/me/deletion-schedule', (c) => {
  const { profiles } = myAccount(c);
  const owns = [...c.env.state.groups.values()].some(({ ownerId }) => ownerId && profiles.includes(ownerId));
  if (owns) refuse(400, cannotDelete);
  mailCode(c, myAccount(c), 'deletion', 'user.deletion.resend_exceeded');
  return done(c);
});
account.put('/me/deletion-schedule/confirm', async (c) => {
  const { confirmationCode, reasons } = await body<{ confirmationCode: string; reasons: string[] }>(c);
  // Checked before spendCode, so a request without reasons leaves the mailed code untouched.
  if (!reasons?.length) refuse(400, 'api.validation_error');
  spendCode(c, myAccount(c), 'deletion', confirmationCode, {
    mismatch: 'user.deletion.confirmation_code_not_match',
    expired: 'user.deletion.confirmation_code_expired',
  });
  // At the beginning of the eighth day from now, by the clock of the platform's home.
  const [hour, day] = [3_600_000, 86_400_000];
  const today = Math.floor((c.env.state.now() + 6 * hour) / day) * day - 6 * hour;
  const mine = myAccount(c);
  mine.deletionAt = today + 8 * day;
  // Signs out every profile of the account, not only the one that confirmed.
  for (const { id, memberId } of c.env.state.sessions.values()) {
    if (mine.profiles.includes(memberId)) endSession(c.env.state, id);
  }
  return done(c);
});
account.put('/me/deletion-schedule/cancel', (c) => {
  myAccount(c).deletionAt = undefined;
  return done(c);
});

const tries = 3;
/**
 * A member with no entry has failed 0 times and has 3 tries left. The count belongs to a single
 * profile, not to the account.
 */
const triesLeft = (c: Call) => tries - (c.env.state.identityChecks.get(c.get('userId')) ?? 0);
account.get('/me/ekyc/check-eligibility', (c) =>
  answer(c, { isEligible: !me(c).isVerified && !me(c).primaryId, canAttemptVerification: triesLeft(c) > 0 }),
);

/** The document that a member has shown in this run, and the pictures of it. */
const shownDocument = (c: Call) => {
  const { identityDocuments } = c.env.state;
  const userId = c.get('userId');
  // The map is created and stored on first use, so what checkedPicture writes into the result is
  // kept for the later face check.
  if (!identityDocuments.has(userId)) identityDocuments.set(userId, new Map());
  return identityDocuments.get(userId)!;
};

/** Refuses what can't be checked. A picture that is not what it should be costs an attempt. */
async function checkedPicture(c: Call, isFace = false) {
  // The three refusals from here on come before the count is raised, so they cost no attempt.
  if (!c.req.header('x-security-token')) refuse(403, 'auth.security_token.invalid');
  if (me(c).isVerified) refuse(400, 'user.ekyc.id_has_been_verified');
  if (triesLeft(c) <= 0) refuse(400, 'user.ekyc.exceed_limit');
  const { imageId = '', imageType = '' } = await body<{ imageId: string; imageType: string }>(c);
  const file = uploadOf(c, imageId)?.file;
  const pages = shownDocument(c);
  // Hashing the contents lets the same picture be recognised when it is uploaded again under
  // another id. Without a file the hash stays undefined and the picture is refused below.
  const hash =
    file &&
    createHash('sha256')
      .update(await file.bytes())
      .digest('hex');
  const isOtherPage = imageType === 'cccd_back' && pages.get('cccd_front') === hash;
  // A passport is complete with one page, the other document only with front and back, so a face
  // check has to come after these.
  const hasDocument = pages.has('passport') || (pages.has('cccd_front') && pages.has('cccd_back'));
  if (!hash || isOtherPage || (isFace && !hasDocument)) {
    // Adds one to the failures: with 1 on record triesLeft is 2, and 3 - 2 + 1 stores 2.
    c.env.state.identityChecks.set(c.get('userId'), tries - triesLeft(c) + 1);
    return refuse(400, 'user.ekyc.unreadable');
  }
  if (!isFace) pages.set(imageType, hash);
  return imageType;
}
account.post('/me/ekyc/id-check', async (c) => {
  const imageType = await checkedPicture(c);
  const { fullname, birthday = '1990-01-01', gender } = me(c);
  const document = imageType === 'passport' ? 'Passport' : 'CCCD';
  const issued = {
    issueDate: '2021-04-12',
    issuedBy: 'Cục Cảnh sát quản lý hành chính về trật tự xã hội',
    nationality: 'Việt Nam',
  };
  if (imageType === 'cccd_back') return answer(c, { idType: document, ...issued });
  return answer(c, {
    idType: document,
    fullname: fullname.toUpperCase(),
    id: document === 'Passport' ? 'C1234567' : '079090001234',
    birthday,
    sex: gender === 'FEMALE' ? 'Nữ' : 'Nam',
    expiry: '2031-04-12',
    ...(document === 'Passport'
      ? { ...issued, birthplace: 'Hồ Chí Minh', passportIdNo: '079090001234' }
      : {
          city: 'Hồ Chí Minh',
          district: 'Quận 1',
          ward: 'Bến Nghé',
          address: '12 Lê Lợi, Bến Nghé, Quận 1',
        }),
  });
});
account.post('/me/ekyc/face-check', async (c) => {
  // A refusal throws, so the member is marked verified only when the picture passes. From then on
  // checkedPicture refuses further checks.
  await checkedPicture(c, true);
  me(c).isVerified = true;
  return done(c);
});
