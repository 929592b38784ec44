import { View } from 'react-native';

import { Icon } from '../../../baseComponents/Icon/Icon';
import { IconButtonComponent } from '../../../baseComponents/v4.5/Button/IconButton/IconButtonComponent';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { tw } from '../../../baseComponents/v4.5/tw';
import { useT } from '../../../locales/i18n';
import { Sensitive } from '../../../platform/sessionRecording';

/** An address that is invited. */
export function Invitee({ email, onRemove }: { email: string; onRemove?: () => void }) {
  const t = useT();
  return (
    <View style={[{ minHeight: 48 }, tw('flex-row items-center gap-small')]}>
      <Icon icon="Envelope" size={24} />
      <Sensitive style={tw('flex-1')}>
        <TextComponentV45.BodyMRegular numberOfLines={1}>{email}</TextComponentV45.BodyMRegular>
      </Sensitive>
      {onRemove && (
        <IconButtonComponent.Quaternary
          icon="iconCloseV45"
          aria-label={`${t('common:text_remove')}: ${email}`}
          onPress={onRemove}
        />
      )}
    </View>
  );
}
