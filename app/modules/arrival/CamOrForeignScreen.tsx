/*
 * Draws a start page with a back header, an add menu and four tiles, and leaves every decision to
 * its caller. Each tile calls its own callback, while the add menu reports the row that was
 * chosen, so this component knows nothing of routes.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import type { AddMenuRow } from '@/shared/domain/menus';
import { strings } from '@/shared/i18n/catalogue';
import { ArrowBackHeader } from '@/shared/ui/ArrowBackHeader';
import { useOrientation } from '@/shared/ui/OrientationProvider';
import { STYLES } from '@/shared/ui/styles';
import { AddMenu } from './AddMenu';
import { HomeMenuEForm } from './HomeMenuEForm';

interface CamOrForeignScreenProps {
  title: string;
  goBack: () => void;
  /** What was chosen to begin. */
  onSelectedMenu: (row: AddMenuRow) => void;
  onSubmittedDeclaration: () => void;
  onProfile: () => void;
  onIndividual: () => void;
  onGroupSubmission: () => void;
}

/** Four tiles that lead to what there is, and a menu that begins something new. */
export function CamOrForeignScreen({ title, goBack, onSelectedMenu, onSubmittedDeclaration, onProfile, onIndividual, onGroupSubmission }: CamOrForeignScreenProps) {
  // On a tablet the horizontal padding takes the place of the 6 at the left and right, and the 6
  // above and below stays. On other devices the condition yields false, which React Native ignores
  // in a style array.
  const { isTablet, ipadPadding } = useOrientation();
  return (
    <View style={STYLES.containerPrimary}>
      <ArrowBackHeader title={title} goBack={goBack} renderRightButton={() => <AddMenu onSelectedMenu={onSelectedMenu} />} />
      <ScrollView contentContainerStyle={[styles.tiles, isTablet && { paddingHorizontal: ipadPadding }]}>
        <HomeMenuEForm icon="DENOICON" text={strings('SubmittedDeclarations')} onPress={onSubmittedDeclaration} />
        <HomeMenuEForm icon="LISTICON" text={strings('viewProfile')} onPress={onProfile} />
        <HomeMenuEForm icon="INDIVIDUAL_MENU" text={strings('IndividualSubmission')} onPress={onIndividual} />
        <HomeMenuEForm icon="GROUP_MENU" text={strings('GroupSubmission')} onPress={onGroupSubmission} />
      </ScrollView>
    </View>
  );
}

/**
 * Tiles fill a row from the left and wrap to the next, so their own width decides how many stand
 * side by side.
 */
const styles = StyleSheet.create({ tiles: { flexDirection: 'row', flexWrap: 'wrap', padding: 6 } });
