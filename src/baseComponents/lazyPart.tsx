import { type ComponentType, type ReactNode, useEffect, useState } from 'react';

/** Milliseconds until code that could not be fetched is asked for again. */
const untilNext = 1000;

/**
 * A part whose code is fetched when it is first drawn, and again until it has come. Not React.lazy: that one fails for
 * good when the connection was lost once.
 */
export function lazyPart<Props extends object>(
  load: () => Promise<ComponentType<Props>>,
  meanwhile?: ReactNode,
) {
  let ready: ComponentType<Props> | undefined;
  return function Lazy(props: Props) {
    const [code, setCode] = useState(() => ({ Part: ready }));
    useEffect(() => {
      if (code.Part) return;
      let timer: ReturnType<typeof setTimeout>;
      let isDrawn = true;
      const fetch = () =>
        void load().then(
          (loaded) => {
            ready = loaded;
            setCode({ Part: loaded });
          },
          () => {
            if (isDrawn) timer = setTimeout(fetch, untilNext);
          },
        );
      fetch();
      return () => {
        isDrawn = false;
        clearTimeout(timer);
      };
    }, [code]);
    return code.Part ? <code.Part {...props} /> : meanwhile;
  };
}
