/*
 * Lays out what identifies a traveller: the portrait, and beside it a column with the name, the
 * given lines and any children. The caller chooses the lines, usually with profileLines, so this
 * component knows nothing of editions or groups.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { TravellerDetail } from '@/shared/domain/records/traveller';
import { fullName } from '@/shared/domain/travellers/travellerNames';
import { IMAGES } from '@/shared/ui/pictures/images';
import { InfoRow } from '@/shared/ui/texts/InfoRow';
import { STYLES } from '@/shared/ui/theme/styles';
import { Text } from '@/shared/ui/texts/Text';
import { THEME } from '@/shared/ui/theme/theme';
import { TransformImageView } from '@/shared/ui/pictures/TransformImageView';
import type { Line } from './profileLines';

interface TravellerSummaryProps {
  traveller: Pick<TravellerDetail, 'photo' | 'surname' | 'givenName'>;
  /**
   * The icon of a line serves as its React key, so no two lines may have the same icon.
   */
  lines: readonly Line[];
  children?: ReactNode;
}

/** A traveller's portrait, name, and some data that tell travellers with the same name apart. */
export function TravellerSummary({ traveller, lines, children }: TravellerSummaryProps) {
  // A missing photo and an empty URL both lead to the placeholder picture.
  const photo = traveller.photo?.downloadUrl;
  // The fragment adds no view of its own, so the parent has to place portrait and column side by
  // side.
  return (
    <>
      <TransformImageView source={photo ? { uri: photo } : IMAGES.PROFILE} size="200" contentFit="cover" style={styles.photo} />
      <View style={STYLES.flx1}>
        <Text weight="semi" style={styles.name}>
          {fullName(traveller)}
        </Text>
        {lines.map((line) => (
          <InfoRow key={line.icon} {...line} />
        ))}
        {children}
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  photo: { width: 56, height: 56, borderRadius: 28, marginRight: 12, backgroundColor: THEME.IMAGE_BACKGROUND },
  name: { fontSize: THEME.FONT_H5, marginBottom: 4 },
});
