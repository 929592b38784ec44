import { View } from 'react-native';

import { ButtonV45 } from '../../baseComponents/v4.5/Button/ButtonV45';
import { tw } from '../../baseComponents/v4.5/tw';

interface InvitationGroupButtonsProps {
  onAccept: () => void;
  onDecline: () => void;
  isLoadingAccept?: boolean;
  isLoadingDecline?: boolean;
  /** Stands at the end of its row, as wide as its words. */
  isCompact?: boolean;
}

/** The two answers to an invitation. */
export function InvitationGroupButtons({
  onAccept,
  onDecline,
  isLoadingAccept = false,
  isLoadingDecline = false,
  isCompact = false,
}: InvitationGroupButtonsProps) {
  const width = isCompact ? undefined : 'flex-1';
  const room = isCompact ? undefined : 'px-tiny'; // each half is wide anyway, save on the smallest phones
  return (
    <View style={tw('flex-row gap-small', isCompact && 'justify-end')}>
      <ButtonV45.Tertiary
        useI18n
        size="large"
        className={width}
        classNameContent={room}
        loading={isLoadingDecline}
        disabled={isLoadingAccept}
        onPress={() => onDecline()}
      >
        common:btn_decline
      </ButtonV45.Tertiary>
      <ButtonV45.Primary
        useI18n
        size="large"
        className={width}
        classNameContent={room}
        loading={isLoadingAccept}
        disabled={isLoadingDecline}
        onPress={() => onAccept()}
      >
        common:btn_accept
      </ButtonV45.Primary>
    </View>
  );
}
