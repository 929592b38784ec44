import { Spinning } from '../../animation/Spinning';
import { Icon } from '../../Icon/Icon';
import { colorTokens } from '../tokens';

/** Turns once in two seconds. */
export const Loading = () => (
  <Spinning duration={2000}>
    <Icon icon="iconSpinner" size={16} tintColor={colorTokens.colorTextBodyPurple} />
  </Spinning>
);
