import { IconButtonComponent } from '../../baseComponents/v4.5/Button/IconButton/IconButtonComponent';
import { ShadowView } from '../../baseComponents/v4.5/Shadow/ShadowView';
import { useSpoken } from '../../locales/spoken';

interface CameraButtonProps {
  kind: 'cover' | 'avatar';
  testID: string;
  loading?: boolean;
  onPress: () => void;
}

/** Lies on a picture that the member may change. */
export function CameraButton({ kind, testID, loading, onPress }: CameraButtonProps) {
  const spoken = useSpoken();
  return (
    <ShadowView variant="header" className="rounded-pill overflow-hidden">
      <IconButtonComponent.Quaternary
        icon="iconCamera"
        aria-label={spoken(kind === 'cover' ? 'changeCover' : 'changeAvatar')}
        testID={testID}
        loading={loading}
        onPress={onPress}
        className="rounded-pill bg-white"
      />
    </ShadowView>
  );
}
