import { isStill } from '../../baseComponents/animation/isStill';
import type { GrowingSpace as OnPhone } from './GrowingSpace';

export const GrowingSpace: typeof OnPhone = ({ height, duration }) => (
  <div style={{ height, flexShrink: 0, transition: `height ${isStill() ? 0 : duration}ms ease-out` }} />
);
