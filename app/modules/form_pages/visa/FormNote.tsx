import { StyleSheet, View } from 'react-native';
import { InfoComponent } from '@/shared/ui/texts/InfoComponent';

/** A note above a page that explains why the page can't be filled in. */
export const FormNote = ({ description = '' }: { description?: string }) => (
  <View style={styles.note}>
    <InfoComponent type="NOTE" text={description} />
  </View>
);

const styles = StyleSheet.create({ note: { paddingHorizontal: 12, paddingTop: 16 } });
