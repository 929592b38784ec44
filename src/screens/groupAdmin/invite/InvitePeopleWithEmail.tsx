import { useEffect, useState } from 'react';
import { ScrollView, View } from 'react-native';

import { ButtonV45 } from '../../../baseComponents/v4.5/Button/ButtonV45';
import { HelperText } from '../../../baseComponents/v4.5/HelperText/HelperText';
import { TextInputV45 } from '../../../baseComponents/v4.5/InputForm/TextInputV45';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { useT } from '../../../locales/i18n';
import type { Place } from '../../../store/groups/reloadPlace';
import { emailRegex } from '../../../utils/regexes';
import { Invitee } from './Invitee';
import { InvitePage } from './InvitePage';
import { maxEmails, useInvitePeopleWithEmail } from './invitePeopleWithEmailStore';
import { showRefusedInvitees } from './showRefusedInvitees';
import { useNewestInView } from './useNewestInView';

/** Takes one address after the other. */
function AddressField() {
  const t = useT();
  const { emailValue, invitees, loading, actions } = useInvitePeopleWithEmail();
  const [refusal, setRefusal] = useState({ of: '', message: '' });
  const email = emailValue.trim();
  const isMalformed = email !== '' && !emailRegex.test(email);
  const error = isMalformed ? t('common:text_err_email_format') : refusal.of === email ? refusal.message : '';
  const isFull = invitees.length >= maxEmails;
  const add = async () => {
    if (!email || error || isFull) return;
    setRefusal({ of: email, message: await actions.addInvitee(emailValue) });
  };
  return (
    <View style={tw('gap-small px-large')}>
      <View style={tw('flex-row items-center gap-small')}>
        <View style={tw('flex-1')}>
          <TextInputV45
            autoFocus
            autoHighlightBorder
            value={emailValue}
            editable={!isFull}
            placeholder={t('common:text_enter_email_address')}
            keyboardType="email-address"
            autoCapitalize="none"
            autoCorrect={false}
            autoComplete="off"
            errorText={error}
            isShowErrorText={false}
            clearText={() => actions.setEmailValue('')}
            submitBehavior="submit"
            onChangeText={actions.setEmailValue}
            onSubmitEditing={() => void add()}
          />
        </View>
        <ButtonV45.Primary
          useI18n
          type="ghost"
          size="large"
          loading={loading}
          disabled={isFull || !email || error !== ''}
          onPress={() => void add()}
        >
          common:text_add
        </ButtonV45.Primary>
      </View>
      {error !== '' && <HelperText type="error" text={error} />}
      <TextComponentV45.BodySRegular useI18n color={colorTokens.colorTextSubtitle}>
        common:text_limit_add_invite_email
      </TextComponentV45.BodySRegular>
    </View>
  );
}

/** Gathers addresses and invites them all at once. */
export function InvitePeopleWithEmail({ place, reopen }: { place: Place; reopen: () => void }) {
  const { invitees, loading, actions } = useInvitePeopleWithEmail();
  const list = useNewestInView(invitees.length);
  useEffect(() => actions.begin(place.groupId), [place.groupId]);
  const invite = async () => {
    const refused = await actions.inviteByEmail(place);
    if (refused?.length) showRefusedInvitees(refused);
    return refused !== undefined;
  };
  return (
    <InvitePage
      place={place}
      testID="invite_emails.send"
      loading={loading}
      disabled={!invitees.length}
      onInvite={invite}
      isUnfinished={() => useInvitePeopleWithEmail.getState().invitees.length > 0}
      clear={actions.clearInviteData}
      reopen={reopen}
    >
      <AddressField />
      <ScrollView
        {...list}
        keyboardShouldPersistTaps="handled"
        style={tw('flex-1')}
        contentContainerStyle={tw('px-large py-base')}
      >
        {invitees.length > 0 && (
          <TextComponentV45.H5SemiBold useI18n role="heading">
            common:text_invitees
          </TextComponentV45.H5SemiBold>
        )}
        {invitees.map((email) => (
          <Invitee key={email} email={email} onRemove={() => actions.removeInvitee(email)} />
        ))}
      </ScrollView>
    </InvitePage>
  );
}
