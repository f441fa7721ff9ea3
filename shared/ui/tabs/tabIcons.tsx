/*
 * Draws the signs of the tab bars as vector shapes that scale to the size asked for. Line signs go
 * through Outline, which uses the `fill` prop as the colour of its strokes and hands the shapes on
 * to Frame. Filled signs use Frame directly and put `fill` on their own shapes, so both kinds are
 * coloured through the same prop.
 */
import { Circle, Path, Rect, type SvgProps, Svg } from '@/platform/drawing';
import { THEME } from '../theme/theme';

/** The signs of the tab bars. Each is drawn in one colour, in a box of 500 by 500. */
export interface TabIconProps extends SvgProps {
  fill?: string;
}

function Frame({ width = THEME.TAB_ICON_SIZE, height = THEME.TAB_ICON_SIZE, children, ...rest }: SvgProps) {
  return (
    <Svg viewBox="0 0 500 500" width={width} height={height} {...rest}>
      {children}
    </Svg>
  );
}

/** Draws a sign as lines of equal width. */
function Outline({ fill = '#000000', ...rest }: TabIconProps) {
  // These props come after `rest`, so a caller can't replace them, and the shapes inherit them
  // from the Svg. Half of each stroke lies outside its path: the left wall of the house at 28
  // reaches 28 - 21 = 7, still inside the box.
  return <Frame {...rest} fill="none" stroke={fill} strokeWidth={42} strokeLinecap="round" strokeLinejoin="round" />;
}

const HOUSE = 'M250 28 L452 176 Q472 192 472 218 V420 Q472 472 420 472 H80 Q28 472 28 420 V218 Q28 192 48 176 Z';
const DOOR = 'M180 472 V340 Q180 300 220 300 H280 Q320 300 320 340 V472';
const BELL = 'M250 50 Q390 50 390 200 Q390 300 470 370 H30 Q110 300 110 200 Q110 50 250 50 Z';
const CLAPPER = 'M185 425 A65 45 0 0 0 315 425';
/**
 * The dot is left out here. Both signs with this path add a line from 368 to 370, which the round
 * caps turn into a dot.
 */
const QUESTION = 'M190 195 Q190 135 250 135 Q310 135 310 192 Q310 230 275 248 Q250 262 250 300';

export const Home = (props: TabIconProps) => (
  <Outline {...props}>
    <Path d={HOUSE} />
    <Path d={DOOR} />
  </Outline>
);

export const Discover = (props: TabIconProps) => (
  <Outline {...props}>
    <Rect x={24} y={30} width={452} height={370} rx={80} />
    <Path d="M215 145 L315 205 Q325 215 315 225 L215 285 Q200 290 200 272 V158 Q200 140 215 145 Z" />
    <Path d="M170 472 H330" />
  </Outline>
);

export const Notification = (props: TabIconProps) => (
  <Outline {...props}>
    <Path d={BELL} />
    <Path d={CLAPPER} />
  </Outline>
);

export const Menu = (props: TabIconProps) => (
  <Outline {...props}>
    <Path d="M19.32 107.15 H480.68 M19.32 249.95 H480.68 M19.32 392.76 H480.68" />
  </Outline>
);

export const HomeOutline = Home;

/**
 * The door is a notch in the single path, between x 175 and 325, so the bar's background shows
 * through it.
 */
export const HomeFill = ({ fill = '#000000', ...rest }: TabIconProps) => (
  <Frame {...rest}>
    <Path
      fill={fill}
      fillRule="evenodd"
      d="M250 8 L468 166 Q492 186 492 218 V420 Q492 492 420 492 H325 V350 Q325 300 250 300 Q175 300 175 350 V492 H80 Q8 492 8 420 V218 Q8 186 32 166 Z"
    />
  </Frame>
);

export const TutorialOutline = (props: TabIconProps) => (
  <Outline {...props}>
    <Circle cx={250} cy={250} r={222} />
    <Path d={QUESTION} />
    <Path d="M250 368 V370" />
  </Outline>
);

/**
 * The question mark stays white whatever `fill` is. It needs its own `fill="none"`, because Frame
 * doesn't set one and the curve would be filled in black.
 */
export const TutorialFill = ({ fill = '#000000', ...rest }: TabIconProps) => (
  <Frame {...rest}>
    <Circle cx={250} cy={250} r={242} fill={fill} />
    <Path d={`${QUESTION} M250 368 V370`} fill="none" stroke="#FFFFFF" strokeWidth={42} strokeLinecap="round" />
  </Frame>
);

export const BellOutline = Notification;

export const BellFill = ({ fill = '#000000', ...rest }: TabIconProps) => (
  <Frame {...rest}>
    <Path
      fill={fill}
      d="M250 8 A36 36 0 0 1 286 46 Q412 70 412 200 Q412 296 492 392 H8 Q88 296 88 200 Q88 70 214 46 A36 36 0 0 1 250 8 Z M165 424 H335 A85 68 0 0 1 165 424 Z"
    />
  </Frame>
);

export const MoreFill = ({ fill = '#000000', ...rest }: TabIconProps) => (
  <Frame {...rest}>
    {[80, 225, 370].map((y) => (
      <Rect key={y} x={10} y={y} width={480} height={50} rx={25} fill={fill} />
    ))}
  </Frame>
);
