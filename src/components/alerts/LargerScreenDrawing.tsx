import { Circle, G, Path, Svg } from '../../baseComponents/svg';

/** A page on a large screen, and a telephone that can't show it. */
export const LargerScreenDrawing = () => (
  <Svg width={96} height={96} viewBox="0 0 96 96">
    <Path fill="#F0E8FB" d="M48 3C73 3 92 22 92 47S73 92 48 92H12C7 92 4 89 4 84V47C4 22 23 3 48 3Z" />
    <Path fill="#AD86DE" d="M36 62H54L56 73H34Z" />
    <Path fill="#8043CC" d="M29 72H61C63 72 64 73 64 75V76H26V75C26 73 27 72 29 72Z" />
    <Path
      fill="#6F32BB"
      d="M18 20H72C75 20 77 22 77 25V59C77 62 75 64 72 64H18C15 64 13 62 13 59V25C13 22 15 20 18 20Z"
    />
    <Path
      fill="#FFFFFF"
      d="M19 25H71C72 25 72 25 72 26V58C72 59 72 59 71 59H19C18 59 18 59 18 58V26C18 25 18 25 19 25Z"
    />
    <Path fill="#C8AEE9" d="M23 30H43V44H23Z" />
    <G stroke="#DAC9F0" strokeWidth={3} strokeLinecap="round">
      <Path d="M49 32H66M49 38H66M49 44H60M24.5 50H66" />
    </G>
    <Path
      fill="#4F2485"
      stroke="#F0E8FB"
      strokeWidth={2}
      d="M64 42H80C83 42 85 44 85 47V77C85 80 83 82 80 82H64C61 82 59 80 59 77V47C59 44 61 42 64 42Z"
    />
    <Path fill="#FFFFFF" d="M63 48H81V74H63Z" />
    <Circle cx={72} cy={78} r={1.5} fill="#C8AEE9" />
    <Circle cx={72} cy={61} r={7} fill="#F75C46" />
    <Path
      stroke="#FFFFFF"
      strokeWidth={2.5}
      strokeLinecap="round"
      d="M69.5 58.5L74.5 63.5M74.5 58.5L69.5 63.5"
    />
  </Svg>
);
