import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Pulsing } from '../../../baseComponents/animation/Pulsing';
import { IMAGE_MAX_WIDTH } from '../../../baseComponents/Image/displaySize';
import { Image } from '../../../baseComponents/Image/Image';
import { imageRegistry } from '../../../baseComponents/images';
import { ButtonV45 } from '../../../baseComponents/v4.5/Button/ButtonV45';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { useSpoken } from '../../../locales/spoken';
import type { ArticleNode } from '../../../utils/articleBody';

export type OnPressImage = (url: string) => void;

/** Width by height. Bodies don't tell it, and a picture that was seen once keeps its place the next time. */
const ratios = new Map<string, number>();

/** A picture in its own shape, square until that is known. */
export function ArticleImage({ data, onPress }: { data: ArticleNode; onPress?: OnPressImage }) {
  const { url, caption } = data;
  const spoken = useSpoken();
  const [known, setKnown] = useState({ url, ratio: ratios.get(url ?? '') });
  if (known.url !== url) setKnown({ url, ratio: ratios.get(url ?? '') });
  if (!url) return null;
  const [first] = caption ?? [];
  const learn = (width: number, height: number) => {
    const ratio = width > 0 && height > 0 ? width / height : 1;
    ratios.set(url, ratio);
    setKnown({ url, ratio });
  };
  return (
    <ButtonV45
      aria-label={first?.text || spoken('image')}
      activeOpacity={0.8}
      disabled={!onPress}
      onPress={() => onPress?.(url)}
      className="w-full mb-small"
    >
      <View style={[styles.frame, { aspectRatio: known.ratio ?? 1 }]}>
        {known.ratio === undefined && (
          <Pulsing speed={500} targetOpacityValue={0.5} style={StyleSheet.absoluteFill}>
            <View style={tw('flex-1 bg-colorBackgroundPlaceholder')} />
          </Pulsing>
        )}
        <Image
          source={url}
          placeholderSource={imageRegistry.img_thumbnail_default}
          style={styles.picture}
          onLoad={({ source }) => learn(source.width, source.height)}
          onError={() => setKnown({ url, ratio: known.ratio ?? 1 })}
        />
      </View>
      {first && (
        <TextComponentV45
          variant="bodySRegular"
          color={colorTokens.colorTextTitle}
          className="mt-tiny text-center"
        >
          {first.text}
        </TextComponentV45>
      )}
    </ButtonV45>
  );
}

const styles = StyleSheet.create({
  frame: { width: '100%', borderRadius: 4, overflow: 'hidden' },
  // The width says in which size it is asked for.
  picture: {
    position: 'absolute',
    width: IMAGE_MAX_WIDTH,
    minWidth: '100%',
    maxWidth: '100%',
    height: '100%',
  },
});
