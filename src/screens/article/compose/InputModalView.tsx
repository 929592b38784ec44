import { useState } from 'react';
import { View } from 'react-native';

import { ButtonV45 } from '../../../baseComponents/v4.5/Button/ButtonV45';
import { TextInputV45 } from '../../../baseComponents/v4.5/InputForm/TextInputV45';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { tw } from '../../../baseComponents/v4.5/tw';
import { useT } from '../../../locales/i18n';
import { useModalStore } from '../../../store/modalStore';

interface InputModalViewProps {
  type: 'link' | 'embed';
  insertLink: (url: string, text: string) => void;
  insertEmbed: (url: string) => void;
}

const hide = () => useModalStore.getState().actions.hideModal();

/** Asks for the address of a link or of a video. */
export function InputModalView({ type, insertLink, insertEmbed }: InputModalViewProps) {
  const t = useT();
  const [text, setText] = useState('');
  const [url, setUrl] = useState('');
  const isLink = type === 'link';
  const addressLabel = t(
    isLink ? 'article:modal_add_link.link_placeholder' : 'article:modal_add_embed.link_placeholder',
  );
  const textLabel = t('article:modal_add_link.text_placeholder');
  const add = () => {
    hide();
    if (isLink) insertLink(url, text);
    else insertEmbed(url);
  };
  return (
    <View testID="article_input_modal" style={tw('gap-large p-large')}>
      <TextComponentV45 role="heading" variant="h5SemiBold">
        {t(isLink ? 'article:modal_add_link.title' : 'article:modal_add_embed.title')}
      </TextComponentV45>
      {isLink && (
        <TextInputV45
          autoFocus
          autoHighlightBorder
          placeholder={textLabel}
          aria-label={textLabel}
          value={text}
          onChangeText={setText}
        />
      )}
      <TextInputV45
        autoFocus={!isLink}
        autoHighlightBorder
        autoCapitalize="none"
        autoCorrect={false}
        keyboardType="url"
        placeholder={addressLabel}
        aria-label={addressLabel}
        value={url}
        onChangeText={setUrl}
      />
      <View style={tw('flex-row justify-end gap-small')}>
        <ButtonV45.Tertiary size="large" useI18n onPress={hide}>
          common:btn_cancel
        </ButtonV45.Tertiary>
        <ButtonV45.Primary size="large" useI18n disabled={!url || (isLink && !text)} onPress={add}>
          common:text_add
        </ButtonV45.Primary>
      </View>
    </View>
  );
}
