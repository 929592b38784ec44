import type { ReactNode } from 'react';
import { View } from 'react-native';

import { KeyboardSpacer } from '../../../baseComponents/keyboard/KeyboardSpacer';
import { useToastFoot } from '../../../baseComponents/Toast/toastFoot';
import { ButtonV45 } from '../../../baseComponents/v4.5/Button/ButtonV45';
import { tw } from '../../../baseComponents/v4.5/tw';
import { currentModal } from '../../../store/currentModal';
import type { Place } from '../../../store/groups/reloadPlace';
import { openInvitedPeople } from '../members/memberTabs';
import { type Quitting, useQuitQuestion } from './useQuitQuestion';

interface InvitePageProps extends Quitting {
  place: Place;
  /** The invitations are on their way. */
  loading: boolean;
  disabled: boolean;
  /** Resolves with whether they are sent. */
  onInvite: () => Promise<boolean>;
  testID: string;
  children: ReactNode;
}

/** Gathers people and invites them all at once. Then it shows them among those who are invited. */
export function InvitePage(props: InvitePageProps) {
  const { place, loading, disabled, onInvite, testID, children, ...quitting } = props;
  const foot = useToastFoot();
  useQuitQuestion(quitting, loading);
  const invite = async () => {
    const close = currentModal();
    if (!(await onInvite()) || !close()) return;
    quitting.clear();
    openInvitedPeople(place);
  };
  return (
    <View style={tw('flex-1')}>
      {children}
      <View ref={foot} style={tw('border-t border-colorBorderDivider px-large pt-base')}>
        <ButtonV45.Primary
          useI18n
          size="large"
          testID={testID}
          loading={loading}
          disabled={disabled}
          onPress={() => void invite()}
        >
          common:text_invite
        </ButtonV45.Primary>
      </View>
      <KeyboardSpacer avoidInsetsBottom />
    </View>
  );
}
