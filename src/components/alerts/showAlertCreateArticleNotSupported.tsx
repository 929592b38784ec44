import { View } from 'react-native';

import { ButtonV45 } from '../../baseComponents/v4.5/Button/ButtonV45';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { radius } from '../../baseComponents/v4.5/tokens';
import { tw } from '../../baseComponents/v4.5/tw';
import { showAlert } from '../../store/modalStore';
import { LargerScreenDrawing } from './LargerScreenDrawing';

/** Articles are written in a browser. */
export const showAlertCreateArticleNotSupported = (isEditing = false) =>
  showAlert({
    style: { borderWidth: 0, borderRadius: radius.lg },
    HeaderImageComponent: (
      <View style={tw('items-center mt-extraLarge mb-big')}>
        <LargerScreenDrawing />
      </View>
    ),
    headerStyle: tw('border-0 py-none px-extraLarge mb-small'),
    title: 'article:title_create_article_not_supported',
    titleProps: { variant: 'h4SemiBold', style: tw('flex-1 text-center') },
    content: isEditing
      ? 'article:description_edit_article_not_supported'
      : 'article:description_create_article_not_supported',
    ContentComponent: TextComponentV45,
    contentProps: { variant: 'bodyMRegular', style: tw('text-center mx-extraLarge mb-big') },
    ConfirmBtnComponent: ButtonV45.Primary,
    confirmBtnProps: { size: 'large' },
    confirmLabel: 'article:btn_confirm_create_article_not_supported',
    buttonViewStyle: tw('flex-col border-0 pt-none px-extraLarge pb-extraLarge'),
    onConfirm: () => {},
  });
