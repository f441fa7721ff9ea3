/*
 * Lays out a start page from its props and holds no state of its own. Each press leaves through a
 * callback, so routes and filters stay with the caller. The header's menu and the button at the
 * bottom share onSelectedMenu: the button passes the individual_submit row, and so takes the same
 * path as choosing that row in the menu.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { type AddMenuRow, REPORT_TO } from '@/shared/domain/menus';
import { strings } from '@/shared/i18n/catalogue';
import { ActivityButton } from '@/shared/ui/buttons/ActivityButton';
import { ArrowBackHeader } from '@/shared/ui/headers/ArrowBackHeader';
import { OfflineLine } from '@/shared/ui/texts/OfflineLine';
import { useOrientation } from '@/shared/ui/screen/OrientationProvider';
import { STYLES } from '@/shared/ui/theme/styles';
import { AddMenu } from './AddMenu';
import { HomeMenuEForm } from './HomeMenuEForm';

interface CamOrForeignScreenProps {
  title: string;
  goBack: () => void;
  /** Begins what was chosen in the menu. */
  onSelectedMenu: (row: AddMenuRow) => void;
  /**
   * The four tiles call these without arguments, in this order. A caller that needs a traveller
   * category or a filter has to bind it beforehand.
   */
  onSubmittedDeclaration: () => void;
  onProfile: () => void;
  onIndividual: () => void;
  onGroupSubmission: () => void;
}

/** Four tiles that lead to existing records, a button for the most common choice, and a menu of everything that can be begun. */
export function CamOrForeignScreen({
  title,
  goBack,
  onSelectedMenu,
  onSubmittedDeclaration,
  onProfile,
  onIndividual,
  onGroupSubmission,
}: CamOrForeignScreenProps) {
  // The side padding for tablets replaces only the left and right part of the container's padding
  // of 6; top and bottom keep it.
  const { isTablet, ipadPadding } = useOrientation();
  return (
    <View style={STYLES.containerPrimary}>
      <ArrowBackHeader title={title} goBack={goBack} renderRightButton={() => <AddMenu onSelectedMenu={onSelectedMenu} />} />
      <ScrollView style={STYLES.flx1} contentContainerStyle={[styles.tiles, isTablet && { paddingHorizontal: ipadPadding }]}>
        <HomeMenuEForm icon="DENOICON" text={strings('SubmittedDeclarations')} onPress={onSubmittedDeclaration} />
        <HomeMenuEForm icon="LISTICON" text={strings('viewProfile')} onPress={onProfile} />
        <HomeMenuEForm icon="INDIVIDUAL_MENU" text={strings('IndividualSubmission')} onPress={onIndividual} />
        <HomeMenuEForm icon="GROUP_MENU" text={strings('GroupSubmission')} onPress={onGroupSubmission} />
      </ScrollView>
      <View>
        <OfflineLine />
      </View>
      <ActivityButton mainButtonLabel={strings('applyEArrival')} onSave={() => onSelectedMenu(REPORT_TO.individual_submit)} />
    </View>
  );
}

/**
 * The tiles set their own width and the wrap makes the rows: at 50% four tiles fill two rows, at
 * 25% they fill one.
 */
const styles = StyleSheet.create({ tiles: { flexDirection: 'row', flexWrap: 'wrap', padding: 6 } });
