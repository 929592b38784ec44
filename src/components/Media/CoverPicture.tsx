import { type ReactNode, useState } from 'react';
import { Pressable, View } from 'react-native';

import { Image } from '../../baseComponents/Image/Image';
import { imageRegistry } from '../../baseComponents/images';
import { tw } from '../../baseComponents/v4.5/tw';
import { useSpoken } from '../../locales/spoken';
import { Block } from '../frame/Block';
import { CameraButton } from './CameraButton';
import { ImageGalleryModal } from './ImageGalleryModal';

interface CoverPictureProps {
  source?: string | null;
  /** As it was before it was cropped, if that is known. */
  original?: string | null;
  /** Width by height. */
  ratio: number;
  /** Whether there is a cover is not known yet. */
  isAwaited?: boolean;
  /** Only for who may. */
  onChange?: () => void;
  isChanging?: boolean;
  /** Where the button for that lies, at the right. */
  changeAt?: 'top' | 'bottom';
  testID: string;
  /** Lies over its lower edge. The avatar opens its picture through `open`. */
  children: (open: (picture?: string | null) => () => void) => ReactNode;
}

/** The cover at the head of a page. It opens at full size, and so does what lies on it. */
export function CoverPicture(props: CoverPictureProps) {
  const {
    source,
    original = source,
    ratio,
    isAwaited = false,
    onChange,
    isChanging,
    changeAt = 'top',
    testID,
    children,
  } = props;
  const spoken = useSpoken();
  const [opened, setOpened] = useState<string>();
  const open = (picture?: string | null) => () => setOpened(picture ?? undefined);
  return (
    <>
      <View>
        <Pressable role="button" aria-label={spoken('cover')} disabled={!original} onPress={open(original)}>
          {isAwaited ? (
            <Block width="100%" height="auto" aspectRatio={ratio} borderRadius={0} />
          ) : (
            <Image
              source={source}
              placeholder={imageRegistry.img_cover_default}
              placeholderSource={imageRegistry.img_cover_default}
              testID={`${testID}.cover`}
              style={{ width: '100%', aspectRatio: ratio }}
            />
          )}
        </Pressable>
        {onChange && (
          <View style={tw('absolute right-large', changeAt === 'top' ? 'top-large' : 'bottom-large')}>
            <CameraButton
              kind="cover"
              testID={`${testID}.change_cover`}
              loading={isChanging}
              onPress={onChange}
            />
          </View>
        )}
      </View>
      {children(open)}
      <ImageGalleryModal
        visible={opened !== undefined}
        isMaxSize
        source={{ uri: opened }}
        onPressClose={() => setOpened(undefined)}
      />
    </>
  );
}
