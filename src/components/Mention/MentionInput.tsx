import {
  type ComponentType,
  type Ref,
  useEffect,
  useEffectEvent,
  useId,
  useImperativeHandle,
  useRef,
  useState,
} from 'react';
import {
  type StyleProp,
  TextInput,
  type TextInputKeyPressEvent,
  type TextInputProps,
  type TextInputSelectionChangeEvent,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';

import type { FieldHandle } from '../../baseComponents/v4.5/InputForm/TextInputV45';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { deviceEvents } from '../../platform/deviceEvents';
import { MENTION_COMPLETED, useMentionInputStore } from '../../store/content/mentionInputStore';
import { switchKeyboardForCodeBlocks } from '../../utils/switchKeyboardForCodeBlocks';
import { MENTION_TYPED, type MentionTyped } from './mentionEvents';
import { moveCursor } from './moveCursor';

export interface MentionInputHandle {
  setContent: (text: string) => void;
  getContent: () => string;
}

/** What a field that sends by itself offers. */
export interface SendingHandle {
  hasMedia: () => boolean;
  send: () => void;
}

interface FieldProps extends TextInputProps {
  textInputRef?: Ref<FieldHandle>;
}

interface MentionInputProps<Props extends FieldProps> {
  ComponentInput?: ComponentType<Props>;
  /** Of the field. `commentInputRef` lets Enter send. */
  componentInputProps: Omit<Props, 'value' | 'onChangeText' | 'textInputRef'> & {
    value: string;
    onChangeText: (text: string) => void;
    commentInputRef?: { readonly current: SendingHandle | null };
  };
  mentionInputRef?: Ref<MentionInputHandle>;
  textInputRef?: Ref<FieldHandle>;
  groupIds?: string;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
  textInputStyle?: StyleProp<TextStyle>;
  onKeyPress?: (event: TextInputKeyPressEvent) => void;
  onSelectionChange?: (event: TextInputSelectionChangeEvent) => void;
}

/** The field that was written in last: a mention is completed there, and nowhere else. */
let writtenIn = '';

const PlatformField = ({ textInputRef, ...props }: FieldProps) => <TextInput {...props} ref={textInputRef} />;

/** Lets a field complete mentions. A `MentionBar` shows who may be meant. */
export function MentionInput<Props extends FieldProps>({
  ComponentInput = PlatformField as ComponentType<Props>,
  componentInputProps: { commentInputRef, ...field },
  mentionInputRef,
  textInputRef,
  groupIds = '',
  disabled = false,
  style,
  textInputStyle,
  onKeyPress,
  onSelectionChange,
}: MentionInputProps<Props>) {
  const id = useId();
  const position = useRef(0);
  /** Phones tell of the cursor before the new text is drawn. */
  const written = useRef('');
  const [keyboardType, setKeyboardType] = useState<TextInputProps['keyboardType']>('default');
  const { value, onChangeText } = field as { value: string; onChangeText: (text: string) => void };

  useEffect(() => void (written.current = value), [value]);

  const announce = (text: string) => {
    writtenIn = id;
    const typed: MentionTyped = { position: position.current, value: text, groupIds };
    deviceEvents.emit(MENTION_TYPED, typed);
  };
  const change = (text: string) => {
    // Where the cursor will be: not every browser tells before the next key.
    position.current = Math.max(0, Math.min(position.current + text.length - value.length, text.length));
    written.current = text;
    useMentionInputStore.getState().setFullContent(text);
    onChangeText(text);
    announce(text);
  };
  const select = (event: TextInputSelectionChangeEvent) => {
    onSelectionChange?.(event);
    position.current = event.nativeEvent.selection.end;
    setKeyboardType(switchKeyboardForCodeBlocks(written.current, position.current));
    announce(written.current);
  };
  /** Only keyboards that tell of Shift send with Enter; on a phone's own it begins a line. */
  const press = (event: TextInputKeyPressEvent) => {
    if (onKeyPress) return onKeyPress(event);
    const { key, shiftKey, isComposing, keyCode } = event.nativeEvent as Partial<KeyboardEvent>;
    const sender = commentInputRef?.current;
    // Safari ends what is composed before it tells of the key that did so, and marks only that key.
    if (key !== 'Enter' || shiftKey !== false || isComposing || keyCode === 229 || !sender) return;
    event.preventDefault();
    if (value.trim() || sender.hasMedia()) sender.send();
  };

  useImperativeHandle(mentionInputRef, () => ({ setContent: onChangeText, getContent: () => value }));
  const input = useRef<FieldHandle>(null);
  useImperativeHandle(textInputRef, () => input.current!);
  const complete = useEffectEvent((text: string) => {
    if (writtenIn !== id) return;
    const behind = value.length - position.current;
    onChangeText(text);
    moveCursor(input.current, text, behind);
  });
  useEffect(() => {
    const end = deviceEvents.on(MENTION_COMPLETED, (text: string) => complete(text));
    return () => {
      end();
      if (writtenIn === id) useMentionInputStore.getState().setData([]);
    };
  }, [id]);

  const props = {
    ...field,
    keyboardType,
    textInputRef: input,
    editable: !disabled,
    placeholderTextColor: colorTokens.colorTextDisable,
    style: [textInputStyle, disabled && { color: colorTokens.colorTextDisable }],
    onChangeText: change,
    onSelectionChange: select,
    onKeyPress: press,
  } as unknown as Props;
  return (
    <View style={style}>
      <ComponentInput {...props} />
    </View>
  );
}
