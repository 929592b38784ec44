import { type Ref, useState } from 'react';
import { type TextInputKeyPressEvent, View } from 'react-native';

import { KeyboardSpacer } from '../../baseComponents/keyboard/KeyboardSpacer';
import { IconButtonComponent } from '../../baseComponents/v4.5/Button/IconButtonComponent';
import { type FieldHandle, TextInputV45 } from '../../baseComponents/v4.5/Input/TextInputV45';
import { tw } from '../../baseComponents/v4.5/tw';
import { useT } from '../../locales/i18n';
import { sendComment } from './sendComment';

interface CommentComposerProps {
  postId: string;
  inputRef: Ref<FieldHandle>;
  autoFocus?: boolean;
  onSent: () => void;
}

/** Where a member answers. What could not be sent stays in the field. */
export function CommentComposer({ postId, inputRef, autoFocus, onSent }: CommentComposerProps) {
  const t = useT();
  const [text, setText] = useState('');
  const [isSending, setSending] = useState(false);
  const send = async () => {
    if (!text.trim() || isSending) return;
    setSending(true);
    if (await sendComment(postId, text.trim())) {
      setText('');
      onSent();
    }
    setSending(false);
  };
  /** Enter sends; with Shift, or while a letter is put together, it does what it always does. */
  const press = (event: TextInputKeyPressEvent) => {
    const { key, shiftKey, isComposing } = event.nativeEvent as Partial<KeyboardEvent>;
    if (key !== 'Enter' || shiftKey !== false || isComposing) return;
    event.preventDefault();
    void send();
  };
  return (
    <View style={tw('bg-colorBackgroundPrimary border-t border-colorBorderDivider')}>
      <View style={tw('flex-row items-end gap-small px-large py-small')}>
        <View style={tw('flex-1')}>
          <TextInputV45
            inputRef={inputRef}
            testID="comment_input"
            autoFocus={autoFocus}
            multiline
            autoHighlightBorder
            placeholder={t('comment:write_comment')}
            value={text}
            onChangeText={setText}
            onKeyPress={press}
          />
        </View>
        <IconButtonComponent.Primary
          size="large"
          icon="iconSendHorizontalFilled"
          testID="comment_input.send"
          aria-label={t('common:text_send')}
          loading={isSending}
          disabled={!text.trim()}
          onPress={() => void send()}
        />
      </View>
      <KeyboardSpacer testID="comment_input.edge" />
    </View>
  );
}
