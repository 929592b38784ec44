import { View } from 'react-native';

import { TouchableFade } from '../../Button/Touchables';
import { Loading } from '../Link/Loading';
import { TextComponentV45 } from '../Text/TextComponentV45';
import { colorTokens } from '../tokens';
import { tw } from '../tw';

export const buttonLinkHierarchy = {
  SECONDARY: 'secondary',
  PRIMARY: 'primary',
  HYPERLINK: 'hyperlink',
} as const;
export const buttonLinkSize = { SM: 'sm', MD: 'md', LG: 'lg' } as const;
export const buttonLinkState = {
  DEFAULT: 'default',
  ON_PRESS: 'on_press',
  DISABLE: 'disable',
  LOADING: 'loading',
} as const;
export const buttonLinkFontWeight = { REGULAR: 'regular', SEMIBOLD: 'semibold', MEDIUM: 'medium' } as const;

type Value<Table> = Table[keyof Table];

const steps = { sm: 'bodyS', md: 'bodyM', lg: 'h5' } as const;
const weights = { regular: 'Regular', semibold: 'SemiBold', medium: 'Medium' } as const;
const colors = {
  secondary: [colorTokens.colorTextBodyPrimary, 'bg-colorButtonBrandTertiary'],
  primary: [colorTokens.colorTextBodyPurple, 'bg-colorButtonBrandSecondary'],
  hyperlink: [colorTokens.colorTextLink, 'bg-colorButtonBlueTertiary'],
} as const;

interface ButtonLinkProps {
  content?: string;
  hierarchy?: Value<typeof buttonLinkHierarchy>;
  size?: Value<typeof buttonLinkSize>;
  state?: Value<typeof buttonLinkState>;
  fontWeight?: Value<typeof buttonLinkFontWeight>;
  onPress?: () => void;
}

/** A button that is only its text. Its state is its owner's. */
export function ButtonLink({
  content,
  hierarchy = 'secondary',
  size = 'sm',
  state = 'default',
  fontWeight = 'regular',
  onPress,
}: ButtonLinkProps) {
  const [color, pressed] = colors[hierarchy];
  const isOff = state === 'disable' || state === 'loading';
  const text = (
    <TextComponentV45
      variant={`${steps[size]}${weights[fontWeight]}`}
      color={state === 'disable' ? colorTokens.colorTextDisable : color}
      useI18n
      className={state === 'loading' && 'opacity-30'}
    >
      {content}
    </TextComponentV45>
  );
  return (
    <TouchableFade
      hitSlop={12}
      disabled={isOff}
      onPress={onPress && (() => onPress())}
      style={tw('self-start flex-row items-center')}
    >
      {state === 'on_press' ? <View style={tw('rounded-pill px-small', pressed)}>{text}</View> : text}
      {state === 'loading' && (
        <View style={tw('ml-tiny')}>
          <Loading />
        </View>
      )}
    </TouchableFade>
  );
}
