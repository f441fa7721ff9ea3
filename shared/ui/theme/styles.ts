/*
 * Builds one shared style sheet from theme values, a few reusable fragments and generated shadows.
 * Each shadow passes through `shadow`, which caps the opacity at 1 and lets `fade` work it into
 * the colour, because a `boxShadow` entry has no opacity of its own. The fragments are spread into
 * larger styles, where keys written after the spread win. Everything is computed once, when the
 * module loads, so the helpers and fragments must be defined above `STYLES`, and the theme and
 * platform are read only at that moment.
 */
import { Platform, StyleSheet } from 'react-native';
import { channels } from './contrast';
import { FontGSansBold } from '../fonts/fonts';
import { THEME } from './theme';

/** A shadow that works on all platforms. `opacity` is multiplied with the opacity of the colour. */
const shadow = (colour: string, x: number, y: number, blur: number, opacity = 1) => ({
  boxShadow: [{ offsetX: x, offsetY: y, blurRadius: blur, color: fade(colour, Math.min(opacity, 1)) }],
});

/**
 * Scales the opacity that a colour already has, and doesn't replace it: an alpha of 0.3 with an
 * opacity of 0.2 gives 0.06. It doesn't limit the result itself but relies on `shadow` to pass at
 * most 1. As a function declaration it is hoisted, so `shadow` can use it although it stands
 * further down.
 */
function fade(colour: string, opacity: number) {
  // `channels` has to give an alpha for colours written without one too, such as '#CFCCDC'. If the
  // fourth value were missing, the product below would be NaN and the colour invalid.
  const [red, green, blue, alpha] = channels(colour);
  // The result is always in the `rgba()` form, whether the colour came as a hex text or as
  // `rgba()`, so callers of `shadow` can mix both notations.
  return `rgba(${red}, ${green}, ${blue}, ${alpha * opacity})`;
}

/**
 * The hex colour is opaque, so the opacity of 0.5 alone decides how strong this shadow is. With an
 * x offset of 0 and a y offset of 8, it falls straight down.
 */
const smallShadow = shadow('#CFCCDC', 0, 8, 8, 0.5);
/**
 * Three styles share this shadow: `shadow_facebook`, `card` and `section`. A change here alters
 * all of them. The two opacities multiply to 0.3 × 0.2 = 0.06, so the shadow is much fainter than
 * the colour alone suggests.
 */
const hairShadow = shadow('rgba(0,0,0,0.3)', 0, 1, 1.41, 0.2);

/**
 * With an absolute position and all four edges at 0, a view stretches over its whole parent
 * without needing a width or height. `as const` keeps 'absolute' as a literal type; as a plain
 * string, it wouldn't fit the style types once spread into `filter` and `imgFilter`.
 */
const cover = { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 } as const;
/**
 * Percentages refer to the parent, so the parent needs a size of its own. The same object serves
 * as `img` and `widthHeightFull`, and is spread into `list` and `iconTabContainer`.
 */
const full = { width: '100%', height: '100%' } as const;
/**
 * Centres children on both axes, so it works for rows and columns alike. `org` can therefore add a
 * `flexDirection` without changing these two values.
 */
const centred = { alignItems: 'center', justifyContent: 'center' } as const;

/** Styles for common cases. */
export const STYLES = StyleSheet.create({
  containerNewBg: { flex: 1, backgroundColor: THEME.BACKGROUND_NEW_COLOR },
  filter: { ...cover, backgroundColor: 'rgba(200,200,200,.2)' },
  img: full,
  transparent: { backgroundColor: 'transparent' },
  // With "hidden", a browser would scroll to the cut off part when the focus moves there.
  clipped: { overflow: Platform.OS === 'web' ? ('clip' as 'hidden') : 'hidden' },
  container: { flex: 1, backgroundColor: THEME.WHITE },
  borderItem: { height: 0.8, backgroundColor: THEME.BORDER },
  itemSeparator: { height: 1, backgroundColor: THEME.BORDER_COLOR },
  bottomModal: { justifyContent: 'flex-end', margin: 0 },
  imgFilter: { ...cover, backgroundColor: 'rgba(0,0,0,.45)' },
  column: { flexDirection: 'column', justifyContent: 'center' },
  fake: { height: 80 },
  containerWhite: { flex: 1, backgroundColor: THEME.WHITE },
  bgWhite: { backgroundColor: THEME.WHITE },
  containerPrimary: { flex: 1, backgroundColor: THEME.BACKGROUND_PRIMARY },
  flx1: { flex: 1 },
  rows: { flexDirection: 'row', alignItems: 'center' },
  centerMode: { ...centred, padding: THEME.BODY_HORIZONTAL },
  center: centred,
  shadow: shadow('rgba(0,0,0,.15)', 0, 10, 10),
  cardShadow: shadow('#CFCCDC', 0, 15, 20, 0.65),
  shadowSmall: smallShadow,
  shadow_facebook: hairShadow,
  newShadow: shadow('rgba(0,0,0,.15)', 1, 0, 3),
  absoluteTop: { position: 'absolute', top: 0, left: 0, right: 0 },
  topShadow: shadow('rgba(0,0,0,0.3)', 0, -5, 3.84, 0.25),
  shadowDark: shadow('rgba(0,0,0,0.35)', 0, 10, 15),
  modal_shadow: shadow('rgba(0,0,0,0.35)', 0, 15, 15),
  card: {
    ...hairShadow,
    overflow: 'hidden',
    backgroundColor: THEME.WHITE,
    borderRadius: THEME.CARD_RADIUS,
    marginHorizontal: THEME.BODY_HORIZONTAL_12,
  },
  section: {
    ...hairShadow,
    backgroundColor: THEME.WHITE,
    borderRadius: THEME.CARD_RADIUS,
    marginTop: THEME.BODY_HORIZONTAL_12,
    marginHorizontal: THEME.BODY_HORIZONTAL_12,
  },
  sectionBox: { overflow: 'hidden', backgroundColor: THEME.WHITE, borderRadius: THEME.CARD_RADIUS },
  language: { height: 30, aspectRatio: 1, borderRadius: 100 },
  bigFlag: { height: 40, aspectRatio: 1, borderRadius: 100 },
  list: { ...full, flex: 1, minWidth: 100, minHeight: 100 },
  text_dark_shadow: { textShadowColor: 'rgba(0, 0, 0, 1)', textShadowOffset: { width: 1, height: 1 }, textShadowRadius: 2 },
  text_light_shadow: { textShadowColor: 'rgba(0, 0, 0, 0.55)', textShadowOffset: { width: 0.5, height: 0.5 }, textShadowRadius: 0.5 },
  star: { color: THEME.RED, fontSize: THEME.FONT_H6 },
  shadow_light: shadow('rgba(255,255,255,.5)', 5, 5, 5, 0.5),

  // Not used by any screen at present
  border: { borderBottomWidth: 0.5, borderBottomColor: THEME.BORDER_COLOR },
  borderTab: {
    position: 'absolute',
    bottom: 0,
    left: 0,
    right: 0,
    width: '100%',
    height: 1,
    borderBottomWidth: 1,
    borderBottomColor: THEME.BORDER,
    zIndex: 6,
  },
  containItems: { paddingTop: THEME.BODY_HORIZONTAL, paddingHorizontal: THEME.BODY_HORIZONTAL },
  contentModal: { ...centred, backgroundColor: 'white', padding: THEME.BODY_HORIZONTAL, borderRadius: 0, borderColor: 'rgba(0, 0, 0, 0.1)' },
  flx2: { flex: 2 },
  flx3: { flex: 3 },
  org: { ...centred, flexDirection: 'column', marginTop: THEME.BODY_HORIZONTAL },
  avatar: { width: 50, height: 50, borderWidth: 1, borderColor: '#ebebeb', borderRadius: 25 },
  fakeWidth: { width: 80 },
  fake168: { height: 168 },
  iconTabContainer: { ...full, justifyContent: 'flex-end', alignItems: 'center', paddingBottom: THEME.SPACE },
  TopTabActive: { color: THEME.WHITE, fontSize: 15 },
  TopTab: { fontSize: 15, color: THEME.WHITE_SUB },
  labelTabActive: { color: THEME.PRIMARY, fontSize: 11 },
  labelTab: { fontSize: 11, color: THEME.PRIMARY_TAB },
  body: { paddingHorizontal: THEME.BODY_HORIZONTAL },
  bodyIcon: { paddingHorizontal: THEME.BODY_HORIZONTAL - 10 },
  topTab: { flex: 1, flexDirection: 'column', backgroundColor: THEME.WHITE },
  containModal: { backgroundColor: '#FFF', paddingVertical: THEME.BODY_HORIZONTAL / 2 },
  containerColorPrimary: { flex: 1, backgroundColor: THEME.BACKGROUND_COLOR },
  rightLeftBottomTopZero: { top: 0, right: 0, bottom: 0, left: 0 },
  widthHeightFull: full,
  statisticContainer: { backgroundColor: THEME.WHITE, marginBottom: THEME.BODY_HORIZONTAL / 2, paddingHorizontal: THEME.BODY_HORIZONTAL },
  dark_shadow: shadow('rgba(0,0,0,.1)', 0, 10, 10),
  medium_dark_shadow: shadow('rgba(0,0,0,0.1)', 6, 6, 5),
  super_dark_shadow: shadow('rgba(0,0,0,0.5)', 0, 10, 10),
  tabletModalContainer: { margin: 0, justifyContent: 'center' },
  tabletModal: { width: '100%', maxHeight: 500, alignSelf: 'center', backgroundColor: THEME.WHITE, borderRadius: THEME.CARD_RADIUS },
  tabletSection: { borderRadius: THEME.CARD_RADIUS, marginHorizontal: THEME.BODY_HORIZONTAL_12 },
  tabletCard: {
    overflow: 'hidden',
    backgroundColor: THEME.WHITE,
    borderRadius: THEME.CARD_RADIUS,
    marginVertical: THEME.BODY_HORIZONTAL_12,
  },
  shadow_facebook2: shadow('rgba(0,0,0,0.3)', 0, 3, 0, 0.3),
  homeCardShadow: shadow('#CFCCDC', 0, 7, 10, 0.5),
  dot: { width: 8, height: 8, borderRadius: 99, marginHorizontal: THEME.BODY_HORIZONTAL_12 / 2, backgroundColor: THEME.LINK },
  sectionHeader: { flexDirection: 'row', alignItems: 'center', padding: THEME.BODY_HORIZONTAL_12 },
  sectionLabel: { flex: 1, color: THEME.ACTIVE_LABEL, fontSize: THEME.FONT_H5 },
  padding15: { paddingHorizontal: THEME.BODY_HORIZONTAL, paddingVertical: THEME.BODY_HORIZONTAL },
  addPaddingVer3: { paddingVertical: 3 },
  form_label: {
    ...FontGSansBold,
    flex: 1,
    color: THEME.ACTIVE_LABEL,
    fontSize: THEME.FONT_H5 + 1,
    paddingHorizontal: THEME.BODY_HORIZONTAL_12,
  },
  text_shadow: { textShadowColor: 'rgba(0, 0, 0, 0.85)', textShadowOffset: { width: 1, height: 1 }, textShadowRadius: 1 },
});
