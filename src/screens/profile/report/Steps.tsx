import { type ReactNode, useEffect, useRef, useState } from 'react';

import { Moving } from '../../../baseComponents/animation/Moving';
import type { MovingHandle } from '../../../baseComponents/animation/movingTypes';
import { tw } from '../../../baseComponents/v4.5/tw';

interface StepsProps {
  step: number;
  draw: (step: number) => ReactNode;
}

/** Shows one step at a time: it goes upwards, and the next one comes down in its place. */
export function Steps({ step, draw }: StepsProps) {
  const moving = useRef<MovingHandle>(null);
  const [shown, setShown] = useState(step);
  useEffect(() => {
    if (shown === step) moving.current?.show();
    else moving.current?.hide(() => setShown(step));
  }, [shown, step]);
  return (
    <Moving ref={moving} from={{ y: -24 }} style={tw('flex-1')}>
      {draw(shown)}
    </Moving>
  );
}
