export { Circle, Path, Rect, Svg, type SvgProps } from 'react-native-svg';
