import { type ComponentType, useEffect, useState } from 'react';

/** A part whose code is fetched when it is first drawn. It shows nothing until then, nor when that fails. */
export function lazyPart<Props extends object>(load: () => Promise<ComponentType<Props>>) {
  let ready: ComponentType<Props> | undefined;
  return function Lazy(props: Props) {
    const [code, setCode] = useState(() => ({ Part: ready }));
    useEffect(() => {
      if (code.Part) return;
      load().then(
        (loaded) => {
          ready = loaded;
          setCode({ Part: loaded });
        },
        () => undefined, // the next time it is drawn
      );
    }, [code]);
    return code.Part && <code.Part {...props} />;
  };
}
