import { View } from 'react-native';

import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { tw } from '../../baseComponents/v4.5/tw';
import { PrimaryItem } from '../../components/User/PrimaryItem';
import { useT } from '../../locales/i18n';
import { rootNavigation } from '../../navigation/navigation';
import { useModalStore } from '../../store/modalStore';

/** Asks in a sheet what becomes of a post that is left. */
export function CreatePostExitOptions({ onPressSaveDraft }: { onPressSaveDraft?: () => void }) {
  const t = useT();
  const options = [
    { icon: 'FilePen', title: t('post:post_exit_option_save'), onPress: onPressSaveDraft },
    { icon: 'TrashCan', title: t('post:post_exit_option_discard'), onPress: () => rootNavigation.goBack() },
    { icon: 'Pen', title: t('post:post_exit_option_continue') },
  ];
  return (
    <View>
      <View style={tw('p-base')}>
        <TextComponentV45.BodyMSemiBold role="heading" useI18n>
          post:post_exit_title
        </TextComponentV45.BodyMSemiBold>
        <TextComponentV45.BodyMRegular useI18n color={colorTokens.colorTextSubtitle}>
          post:post_exit_desc
        </TextComponentV45.BodyMRegular>
      </View>
      {options.map(({ icon, title, onPress }) => (
        <PrimaryItem
          key={icon}
          leftIcon={icon}
          leftIconProps={{ size: 20 }}
          title={title}
          onPress={() => {
            useModalStore.getState().actions.hideModal();
            onPress?.();
          }}
        />
      ))}
    </View>
  );
}
