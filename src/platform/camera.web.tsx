import { useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react';
import { View } from 'react-native';

import type { Camera as PhoneCamera, CameraProps } from './camera';
import { keptValues, offer } from './standIns';

type Subject = NonNullable<CameraProps['subject']>;

const wishes = keptValues<Subject | 'nothing'>('camera');
offer('camera', {
  /** `hold('back', 'card')` shows the front of a card where its back is asked for, `'nothing'` gives no picture. */
  hold: wishes.set,
  clear: wishes.clear,
});

const size = { card: [856, 540], back: [856, 540], face: [620, 800] } as const;

function draw(canvas: HTMLCanvasElement, subject: Subject) {
  const [width, height] = size[subject];
  Object.assign(canvas, { width, height });
  const context = canvas.getContext('2d')!;
  const box = (color: string, ...place: [number, number, number, number]) => {
    context.fillStyle = color;
    context.fillRect(...place);
  };
  const disc = (color: string, x: number, y: number, across: number, down: number) => {
    context.fillStyle = color;
    context.beginPath();
    context.ellipse(x, y, across, down, 0, 0, 7);
    context.fill();
  };
  if (subject === 'face') {
    box('#DAC9F0', 0, 0, width, height);
    disc('#6F32BB', 310, 820, 260, 240);
    disc('#F9B877', 310, 360, 150, 200);
    disc('#383838', 255, 330, 14, 14);
    disc('#383838', 365, 330, 14, 14);
    return;
  }
  box('#F4EFFB', 0, 0, width, height);
  if (subject === 'back') {
    box('#BABEC9', 50, 60, 160, 120);
    for (const row of [0, 1, 2]) box('#383838', 50, 360 + row * 50, width - 100, 24);
    return;
  }
  box('#8043CC', 0, 0, width, 90);
  box('#DAC9F0', 50, 140, 220, 290);
  disc('#9B6BD7', 160, 240, 60, 70);
  disc('#9B6BD7', 160, 420, 95, 90);
  box('#F4EFFB', 50, 430, 220, 90);
  for (const [row, length] of [380, 300, 420, 260, 340].entries())
    box('#797979', 320, 160 + row * 60, length, 18);
}

/** A stand-in: browsers see a drawn card, or a drawn face. */
export const Camera: typeof PhoneCamera = ({ ref, subject = 'card', onReady, style }) => {
  const canvas = useRef<HTMLCanvasElement>(null);
  const held = wishes.read()[subject] ?? subject;
  useEffect(() => draw(canvas.current!, held === 'nothing' ? subject : held), [held, subject]);
  const open = useEffectEvent(onReady);
  useEffect(() => open(), []);
  useImperativeHandle(ref, () => ({
    takePicture: () =>
      held === 'nothing'
        ? Promise.reject(new Error('The camera gives no picture'))
        : Promise.resolve(canvas.current!.toDataURL('image/png').split(',')[1]!),
  }));
  return (
    <View style={style}>
      <canvas ref={canvas} style={{ width: '100%', height: '100%', objectFit: 'cover' }} />
    </View>
  );
};
