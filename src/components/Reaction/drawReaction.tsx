import { MovingReaction } from './MovingReaction';

/** How the reaction bar draws what it offers. */
export const drawReaction = ({ name }: { name: string }) => <MovingReaction name={name} />;
