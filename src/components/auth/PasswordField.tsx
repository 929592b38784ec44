import { useState } from 'react';

import { TextInputV45, type TextInputV45Props } from '../../baseComponents/v4.5/InputForm/TextInputV45';
import { useSpoken } from '../../locales/spoken';
import { Sensitive } from '../../platform/sessionRecording';

/** A field whose text is hidden until its eye is pressed. */
export function PasswordField(props: TextInputV45Props) {
  const spoken = useSpoken();
  const [isHidden, setHidden] = useState(true);
  return (
    <Sensitive>
      <TextInputV45
        autoCapitalize="none"
        autoCorrect={false}
        secureTextEntry={isHidden}
        rightIcon={isHidden ? 'iconEyeOff' : 'iconEyeOutlined'}
        rightIconLabel={spoken(isHidden ? 'showPassword' : 'hidePassword')}
        onPressRightIcon={() => setHidden(!isHidden)}
        {...props}
      />
    </Sensitive>
  );
}
