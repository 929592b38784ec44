import { type ComponentRef, useEffect, useEffectEvent, useRef } from 'react';
import { View } from 'react-native';

import type { PastedFile, PasteFieldProps } from './pasteField';

const toPasted = (file: File): PastedFile => ({
  fileName: file.name,
  type: file.type,
  fileSize: file.size,
  uri: URL.createObjectURL(file),
  file,
});

export function PasteField({ onPasteFiles, ...rest }: PasteFieldProps) {
  const view = useRef<ComponentRef<typeof View>>(null);
  const onPaste = useEffectEvent((event: ClipboardEvent) => {
    const pictures = [...(event.clipboardData?.files ?? [])].filter(({ type }) => type.startsWith('image/'));
    if (!pictures.length) return;
    event.preventDefault(); // else the picture's name is written too
    onPasteFiles(pictures.map(toPasted));
  });
  useEffect(() => {
    const element = view.current as unknown as HTMLElement;
    const listener = (event: ClipboardEvent) => onPaste(event);
    element.addEventListener('paste', listener);
    return () => element.removeEventListener('paste', listener);
  }, []);
  return <View {...rest} ref={view} />;
}
