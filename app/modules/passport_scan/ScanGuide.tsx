import { StyleSheet, View } from 'react-native';
import { moving, MovingView } from '@/shared/ui/motion/moving';
import { THEME } from '@/shared/ui/theme/theme';
import { guideFrameOf, type Rectangle } from './guideFrame';

/** The height of a passport's page divided by its width, and the share of the height that the machine-readable zone takes. */
const PAGE_RATIO = 88 / 125;
const SIDE = 16;
const MARGIN = 8;

interface ScanGuideProps {
  area: Rectangle;
  /** The place of the rows that were recognised in the last image. */
  zone: Rectangle | null;
}

/** The outline of a passport's page over the camera's picture. Its inner frame shows where the rows should be, and moves to the rows when they are found. */
export function ScanGuide({ area, zone }: ScanGuideProps) {
  const guide = guideFrameOf(area);
  const width = area.width - 2 * SIDE;
  const height = Math.min(width * PAGE_RATIO, guide.y + guide.height - SIDE);
  const band = { x: SIDE + MARGIN, y: guide.y, width: width - 2 * MARGIN, height: guide.height - MARGIN };
  const target = zone ? { x: zone.x - MARGIN, y: zone.y - MARGIN, width: zone.width + 2 * MARGIN, height: zone.height + 2 * MARGIN } : band;

  return (
    <View aria-hidden style={[StyleSheet.absoluteFill, styles.cover]}>
      <View style={[styles.page, { left: SIDE, top: guide.y + guide.height - height, width, height }]} />
      <MovingView
        style={[
          styles.frame,
          zone && styles.found,
          moving(200, 'transform', 'width', 'height'),
          { width: target.width, height: target.height, transform: [{ translateX: target.x }, { translateY: target.y }] },
        ]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  cover: { overflow: 'hidden', pointerEvents: 'none' },
  page: {
    position: 'absolute',
    borderWidth: 1.5,
    borderColor: THEME.WHITE_SUB_LIGHT,
    borderRadius: THEME.CARD_RADIUS,
    boxShadow: [{ offsetX: 0, offsetY: 0, spreadDistance: 1000, color: 'rgba(0,0,0,.45)' }],
  },
  frame: { position: 'absolute', borderWidth: 2, borderColor: THEME.LINK, borderRadius: THEME.GRID_SPACING },
  found: { borderColor: THEME.BUBBLE_GREEN },
});
