/*
 * The thumbnail gets the source as given, while a tap mounts PictureViewer with that one picture
 * at its whole address; closing unmounts the viewer, so each opening starts anew.
 */
import { type ComponentProps, useState } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { strings } from '@/shared/i18n/catalogue';
import { PressableScale } from '@/shared/ui/buttons/PressableScale';
import { wholeAddress } from '@/shared/ui/pictures/thumbnails';
import { TransformImageView } from '@/shared/ui/pictures/TransformImageView';
import { PictureViewer } from './PictureViewer';

interface FastImageProps extends ComponentProps<typeof TransformImageView> {
  /** Says what the picture shows. */
  label?: string;
  /** Places the picture. */
  style?: StyleProp<ViewStyle>;
}

/** A picture that fills the screen when it is tapped. */
export function FastImageWithViewing({ source, label = strings('photos'), style, ...rest }: FastImageProps) {
  const [isOpen, setOpen] = useState(false);
  // A number is a bundled asset and has no address to convert. A source without a `uri`, or with
  // an empty one, gives undefined, which disables the button and keeps the viewer shut.
  const whole = typeof source === 'number' ? source : source?.uri ? { uri: wholeAddress(source.uri) } : undefined;
  return (
    <>
      <PressableScale accessibilityLabel={label} disabled={!whole} onPress={() => setOpen(true)} style={style}>
        <TransformImageView {...rest} source={source} style={styles.fill} />
      </PressableScale>
      {isOpen && whole && <PictureViewer label={label} sources={[whole]} onClose={() => setOpen(false)} />}
    </>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
