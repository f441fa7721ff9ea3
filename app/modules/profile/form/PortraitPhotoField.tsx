import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { FastImageWithViewing } from '@/app/modules/attachments';
import { useErrorPlace } from '@/app/modules/form';
import { strings } from '@/shared/i18n/catalogue';
import { IconButton } from '@/shared/ui/buttons/IconButton';
import { IMAGES } from '@/shared/ui/pictures/images';
import { Picture } from '@/shared/ui/pictures/Picture';
import { RequiredMark } from '@/shared/ui/texts/RequiredMark';
import { Text } from '@/shared/ui/texts/Text';
import { THEME } from '@/shared/ui/theme/theme';

interface PortraitPhotoFieldProps {
  /** The address of the picture. */
  photo?: string | null;
  required?: boolean;
  title?: string;
  subTitle?: string;
  /** Shows the picture without the instructions for taking one. */
  isReview?: boolean;
  disabled?: boolean;
  /** Whether the picture is required but missing. */
  error?: boolean;
  /** Lets the person take or choose a picture. */
  onProfile: () => void;
}

/** The traveller's portrait, as it will be shown beside the QR code. */
export function PortraitPhotoField({ photo, required, title, subTitle, isReview, disabled, error, onProfile }: PortraitPhotoFieldProps) {
  const label = title || strings('photoPortrait');
  const field = useRef<View>(null);
  useErrorPlace(field, Boolean(error));
  return (
    <View ref={field} style={styles.field}>
      <View>
        <View style={[styles.frame, required && !photo && styles.missing]}>
          {photo ? (
            <FastImageWithViewing source={{ uri: photo }} size="400" contentFit="cover" label={label} style={StyleSheet.absoluteFill} />
          ) : (
            <Picture alt="" source={IMAGES.AVATAR_ACCOUNT} contentFit="cover" style={StyleSheet.absoluteFill} />
          )}
        </View>
        {!disabled && <IconButton icon="camera" label={strings('camera')} size={18} color={THEME.WHITE} onPress={onProfile} style={styles.camera} />}
      </View>
      <Text weight="semi" style={styles.title}>
        {label}
        {required && <RequiredMark />}
      </Text>
      {!isReview && <Text style={[styles.hint, error && styles.wrong]}>{subTitle || strings('clearFaceUpPhoto')}</Text>}
    </View>
  );
}

const styles = StyleSheet.create({
  field: { alignItems: 'center', gap: 4, paddingTop: 20, paddingHorizontal: 16 },
  frame: {
    width: 125,
    aspectRatio: 5 / 6,
    borderWidth: 2,
    borderColor: THEME.BORDER_COLOR,
    borderRadius: THEME.CARD_RADIUS,
    backgroundColor: THEME.IMAGE_BACKGROUND,
    overflow: 'hidden',
  },
  missing: { borderWidth: 1, borderColor: THEME.RED },
  camera: { position: 'absolute', right: -14, bottom: -10, minWidth: 44, minHeight: 44, borderRadius: 22, backgroundColor: THEME.LINK },
  title: { fontSize: THEME.FONT_H6, marginTop: 12 },
  hint: { fontSize: THEME.FONT_P, color: THEME.DARK_TEXT, textAlign: 'center' },
  wrong: { color: THEME.RED },
});
