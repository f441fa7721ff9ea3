/*
 * Lists the device's photos in a grid of three columns, with tiles for the camera and the photo
 * chooser in front. There are two ways out of it: a tile opens a picker whose photos go through
 * answerPicked to photosPicked, while a tap on a listed photo goes to photoTapped, which either
 * answers at once or changes the shared selection. useGallery supplies the photos and reads
 * further pages when the list nears its end.
 */
import { StyleSheet, View } from 'react-native';
import type { AttachmentFile } from '@/shared/domain/records/files';
import type { GlyphName } from '@/shared/domain/menus';
import { strings } from '@/shared/i18n/catalogue';
import type { TextKey } from '@/shared/i18n/texts/en';
import { MyFlashList } from '@/shared/ui/lists/MyFlashList';
import { Spinner } from '@/shared/ui/screen/Spinner';
import { STYLES } from '@/shared/ui/theme/styles';
import { answerPicked } from '../picked';
import { onCamera, onLibrary } from '../pickers';
import { useSelectedImages } from '../selection';
import type { Answers } from './answers';
import { ATTACH_FOOTER_HEIGHT } from './AttachFooter';
import { ImageCard, SourceTile } from './ImageCard';
import { useGallery } from './useGallery';

/**
 * A tile that opens something instead of being a photo. The list tells the two kinds apart by the
 * property "open", so a photo record must not have one.
 */
interface Source {
  key: 'camera' | 'chooser';
  icon: GlyphName;
  label: TextKey;
  open: () => void;
}

/** The gallery tab: the camera, and the photos of the device. Where the app may not read all photos, the system's own photo chooser comes first. */
export function GalleryContainer({ answers }: { answers: Answers }) {
  // While the first photos are being read, photos is undefined and isWhole is true unless the
  // permission is limited, so the chooser doesn't show up for an empty list until that list is
  // known to be empty.
  const { photos, isWhole, loadNextPagePictures } = useGallery();
  const camera: Source = { key: 'camera', icon: 'camera', label: 'OpenCamera', open: () => void answerPicked(onCamera, answers.photosPicked) };
  const chooser: Source = {
    key: 'chooser',
    icon: 'images',
    label: 'SelectfromGallery',
    // Asks for several photos only if several can be handed on: with a single answer, photosPicked
    // would pass on just the first.
    open: () => void answerPicked(() => onLibrary(!answers.isSingle), answers.photosPicked),
  };
  return (
    <GalleryScreen sources={isWhole ? [camera] : [chooser, camera]} photos={photos} onFetchMore={loadNextPagePictures} onSelectedItem={answers.photoTapped} />
  );
}

interface GalleryScreenProps {
  sources: readonly Source[];
  /** Undefined while the first photos are being read. */
  photos?: readonly AttachmentFile[];
  /**
   * May be called again while a page is still being read: the pages are read one after another,
   * and nothing is read once there is no next page.
   */
  onFetchMore: () => void;
  onSelectedItem: (photo: AttachmentFile) => void;
}

function GalleryScreen({ sources, photos, onFetchMore, onSelectedItem }: GalleryScreenProps) {
  // Sources and photos share one list, so the tiles scroll along with the photos. With two sources
  // and 20 photos there are 22 cells: seven full rows and one cell in the eighth.
  const cells: (Source | AttachmentFile)[] = [...sources, ...(photos ?? [])];
  return (
    <View style={STYLES.containerWhite}>
      <MyFlashList
        data={cells}
        numColumns={3}
        contentContainerStyle={{}}
        showsVerticalScrollIndicator={false}
        onEndReached={onFetchMore}
        renderItem={({ item }) =>
          'open' in item ? (
            <SourceTile icon={item.icon} label={strings(item.label)} onPress={item.open} />
          ) : (
            <ImageCard photo={item} onPress={() => onSelectedItem(item)} />
          )
        }
        getItemType={(item) => ('open' in item ? 'source' : 'photo')}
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

/** Space at the end, so that the last photos can be scrolled above the tab bar and above the sheet of selected photos. */
function FootSpace() {
  // Selects a boolean instead of the list, so this space renders again when the selection starts
  // or ends, not with each further photo.
  const isSelecting = useSelectedImages(({ selectedImages }) => selectedImages.length > 0);
  return <View style={isSelecting ? styles.belowSelection : STYLES.fake} />;
}

const styles = StyleSheet.create({
  loading: STYLES.center,
  belowSelection: { height: ATTACH_FOOTER_HEIGHT },
});
