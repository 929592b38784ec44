import { type ReactNode, useEffect, useRef, useState } from 'react';

import { Moving } from '../../../baseComponents/animation/Moving';
import type { MovingHandle } from '../../../baseComponents/animation/movingTypes';
import { tw } from '../../../baseComponents/v4.5/tw';

const way = 60;

function ComeIn({ children }: { children: ReactNode }) {
  const moving = useRef<MovingHandle>(null);
  useEffect(() => moving.current?.show(), []);
  return (
    <Moving ref={moving} from={{ x: way }} style={tw('flex-1')}>
      {children}
    </Moving>
  );
}

interface FormThenDoneProps {
  isDone: boolean;
  done: ReactNode;
  children: ReactNode;
}

/** A form that leaves to the left once it has done its work, and what comes from the right in its place. */
export function FormThenDone({ isDone, done, children }: FormThenDoneProps) {
  const moving = useRef<MovingHandle>(null);
  const [hasLeft, setLeft] = useState(isDone);
  useEffect(() => {
    if (isDone) moving.current?.hide(() => setLeft(true));
  }, [isDone]);
  if (hasLeft) return <ComeIn>{done}</ComeIn>;
  return (
    <Moving ref={moving} from={{ x: -way }} isShownAtStart style={tw('flex-1')}>
      {children}
    </Moving>
  );
}
