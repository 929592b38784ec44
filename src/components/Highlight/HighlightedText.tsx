import { useTheme } from '../../baseComponents/theme';
import {
  TextComponentV45,
  type TextComponentV45Props,
} from '../../baseComponents/v4.5/Text/TextComponentV45';
import { getTextHighlight } from './getTextHighlight';

/** A text whose found words stand out. */
export function HighlightedText({ text, ...rest }: TextComponentV45Props & { text?: string | null }) {
  const { colors } = useTheme();
  const props: TextComponentV45Props = { variant: 'bodyMRegular', ...rest };
  if (!text) return null;
  const segments = getTextHighlight(text);
  return (
    <TextComponentV45 {...props}>
      {segments.length === 1
        ? segments[0]?.text
        : segments.map((segment, place) => (
            <TextComponentV45
              key={place}
              {...props}
              numberOfLines={undefined}
              testID={undefined}
              style={segment.isHighlight && { backgroundColor: colors.highlight }}
            >
              {segment.text}
            </TextComponentV45>
          ))}
    </TextComponentV45>
  );
}
