import { View } from 'react-native';

import { Icon } from '../../baseComponents/Icon/Icon';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { tw } from '../../baseComponents/v4.5/tw';
import { showAlert } from '../../store/modalStore';
import { useRemoteConfigStore } from '../../store/remoteConfigStore';
import { openLink } from '../browser/openLink';

/** Offers the companion chat app to who has not installed it. */
export function showAlertQAVChatNotFound() {
  const { appStoreUrlChat } = useRemoteConfigStore.getState();
  showAlert({
    useV45: true,
    HeaderImageComponent: (
      <View style={tw('items-center py-extraLarge')}>
        <Icon icon="iconOrveChat" size={64} />
      </View>
    ),
    title: 'home:title_install_chat',
    titleProps: { variant: 'h4SemiBold', className: 'text-center' },
    content: 'home:text_desc_install_chat',
    ContentComponent: TextComponentV45,
    contentProps: { variant: 'bodyMRegular', className: 'text-center' },
    cancelBtn: true,
    cancelLabel: 'common:text_not_now',
    confirmLabel: 'home:text_get_qav_chat',
    // The way out above, the way on below, where the thumb is.
    buttonViewStyle: { flexDirection: 'column-reverse', rowGap: 12, marginTop: 16, borderTopWidth: 0 },
    onConfirm: () => {
      if (appStoreUrlChat) openLink(appStoreUrlChat);
    },
  });
}
