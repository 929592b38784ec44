import { Emoji } from '../Emoji/Emoji';
import { motionOf, movingReactionSize } from './reactionMotions';

const frameAt = (frames: number[] | undefined, share: number, rest: number) => {
  if (!frames) return rest;
  const place = share * (frames.length - 1);
  const [before = rest, after = before] = [frames[Math.floor(place)], frames[Math.ceil(place)]];
  return before + (after - before) * (place % 1);
};

function ruleOf(name: string) {
  const { scale, rotate, rise } = motionOf(name);
  const steps = Math.max(...[scale, rotate, rise].map((frames = []) => frames.length), 2) - 1;
  const frames = Array.from({ length: steps + 1 }, (_, step) => {
    const share = step / steps;
    const transform = [
      `translateY(${-100 * frameAt(rise, share, 0)}%)`,
      `rotate(${frameAt(rotate, share, 0)}deg)`,
      `scale(${frameAt(scale, share, 1)})`,
    ];
    return `${100 * share}%{transform:${transform.join(' ')}}`;
  });
  return (
    `@keyframes ${name}{${frames.join('')}}` +
    `@media (prefers-reduced-motion:reduce){.${name}{animation:none!important}}`
  );
}

/** A reaction that moves in its own way: the browser does it by itself. */
export const MovingReaction = ({ name }: { name: string }) => (
  <div
    className={name}
    style={{ display: 'flex', animation: `${name} ${motionOf(name).duration}ms linear infinite` }}
  >
    <style href={name} precedence="low">
      {ruleOf(name)}
    </style>
    <Emoji emojiName={name} size={movingReactionSize} />
  </div>
);
