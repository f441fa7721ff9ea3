import { StyleSheet, View } from 'react-native';
import type { AttachmentFile } from '@/shared/domain/records/files';
import { strings } from '@/shared/i18n/catalogue';
import { MyFlashList } from '@/shared/ui/MyFlashList';
import { Spinner } from '@/shared/ui/Spinner';
import { STYLES } from '@/shared/ui/styles';
import { answerPicked } from '../picked';
import { onCamera } from '../pickers';
import { useSelectedImages } from '../selection';
import type { Answers } from './answers';
import { ATTACH_FOOTER_HEIGHT } from './AttachFooter';
import { CameraTile, ImageCard } from './ImageCard';
import { useGallery } from './useGallery';

const CAMERA = { key: 'camera', camera: true } as const;

/** The gallery tab: a way to the camera, and the photos of the device. */
export function GalleryContainer({ answers }: { answers: Answers }) {
  const { photos, loadNextPagePictures } = useGallery();
  return (
    <GalleryScreen
      photos={photos}
      onCamera={() => answerPicked(onCamera(), answers.photoTaken)}
      onFetchMore={loadNextPagePictures}
      onSelectedItem={answers.photoTapped}
    />
  );
}

interface GalleryScreenProps {
  /** Nothing while the first are read. */
  photos?: readonly AttachmentFile[];
  onCamera: () => void;
  onFetchMore: () => void;
  onSelectedItem: (photo: AttachmentFile) => void;
}

function GalleryScreen({ photos, onCamera: takePhoto, onFetchMore, onSelectedItem }: GalleryScreenProps) {
  const cells: (typeof CAMERA | AttachmentFile)[] = [CAMERA, ...(photos ?? [])];
  return (
    <View style={STYLES.containerWhite}>
      <MyFlashList
        data={cells}
        numColumns={3}
        contentContainerStyle={{}}
        showsVerticalScrollIndicator={false}
        onEndReached={onFetchMore}
        renderItem={({ item }) => ('camera' in item ? <CameraTile onCamera={takePhoto} /> : <ImageCard photo={item} onPress={() => onSelectedItem(item)} />)}
        getItemType={(item) => ('camera' in item ? 'camera' : 'photo')}
        ListFooterComponent={FootSpace}
      />
      {!photos && (
        <View role="progressbar" aria-label={strings('loading')} style={[STYLES.filter, styles.loading]}>
          <Spinner size="large" />
        </View>
      )}
    </View>
  );
}

/** The last photos can be scrolled clear of the bar, and of the selection while there is one. */
function FootSpace() {
  const isSelecting = useSelectedImages(({ selectedImages }) => selectedImages.length > 0);
  return <View style={isSelecting ? styles.belowSelection : STYLES.fake} />;
}

const styles = StyleSheet.create({
  loading: STYLES.center,
  belowSelection: { height: ATTACH_FOOTER_HEIGHT },
});
