/*
 * Draws a wrapping group of picture cards whose presses start a declaration, change one or open
 * the visa features. `DeclarationCards` reads the edition, the kind of device and the remote
 * configuration, makes its press handlers from them and hands these to `Card`, which translates
 * the text keys and does the layout. At a counter the buttons go straight to `onCreateArrival`;
 * elsewhere each press goes through `openChecked`, so a route opens only after `checkValidAuth`
 * has agreed.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { ADD_MENU, onCreateArrival } from '@/app/modules/start';
import { isCounterDevice } from '@/services/session/counter';
import { checkValidAuth } from '@/services/session/gate';
import { useAuthStore } from '@/services/session/store';
import { useEdition } from '@/shared/edition';
import type { TravellerCategory } from '@/shared/domain/forms/formChoices';
import { strings } from '@/shared/i18n/catalogue';
import type { TextKey } from '@/shared/i18n/texts/en';
import { type Navigation, openRoute } from '@/shared/routes';
import { Button } from '@/shared/ui/buttons/Button';
import type { ImageKey } from '@/shared/ui/pictures/images';
import { PictureCard } from '@/shared/ui/pictures/PictureCard';
import { oneLine } from './oneLine';

/** The cards that begin a declaration at a counter, and everywhere in the mainland edition. Travellers first choose whether they are citizens or visitors. */
export function DeclarationCards() {
  const navigation = useNavigation<Navigation>();
  const isGlobal = useEdition() === 'global';
  const isCounter = useAuthStore(isCounterDevice);
  // A missing configuration counts as "not disabled", so the visa card also shows before any
  // configuration is there. At a counter the value has no effect, because that branch is chosen
  // first.
  const hasVisas = useAuthStore(({ config }) => !config?.disable_visa_online);

  // Takes the same arguments as `openRoute`, so route names and their parameters stay
  // type-checked. When the check gives a false result, the press opens no route from here.
  const openChecked: typeof openRoute = (...route) => {
    if (checkValidAuth(navigation)) openRoute(...route);
  };
  // Away from a counter, `begin('CAM')` opens `SELECT_PROFILE` with `cardType: 'CAM'` and
  // `is_submit_arrival: true`. At a counter the category is dropped, so both cards' buttons start
  // the same individual arrival.
  const begin = (cardType: TravellerCategory) => {
    if (isCounter) onCreateArrival(ADD_MENU.INDIVIDUAL_ARRIVAL, navigation);
    else openChecked(navigation, 'SELECT_PROFILE', { cardType, is_submit_arrival: true });
  };
  // Counters have neither lists nor profiles.
  const menuOf = (cardType: TravellerCategory) => (isCounter ? undefined : () => openChecked(navigation, 'CAMORFOREIGN', { cardType }));
  // The edition changes only the wording of the button here; what the press does depends on the
  // device.
  const start = isGlobal ? 'Submitnow' : 'IndividualSubmission';

  return (
    <View style={styles.cards}>
      <Card
        image="CARD_FOREIGNER"
        title="ForeignVisitor"
        description="ForDoreduruCitizenFillInHealthAndCustomDeclarationFormsInAFewEasySteps"
        onPress={menuOf('FOREIGN')}
        button={start}
        onButton={() => begin('FOREIGN')}
      />
      <Card
        image="SEA_BACKGROUND"
        isLight
        title="DoredurunCitizen"
        description="ForForeignersApplyForEVisaInArrivalAndEasilyFillInImmigrationHealthAndCustomDeclarationFormsInAFewEasySteps"
        onPress={menuOf('CAM')}
        button={start}
        onButton={() => begin('CAM')}
      />
      {isCounter ? (
        <>
          <Card
            image="BG_UPDATE"
            title="editEArrival"
            description="editEArrivalNote"
            button="search"
            onButton={() => onCreateArrival(ADD_MENU.UPDATE_ARRIVAL, navigation)}
          />
          <View style={styles.place} />
        </>
      ) : (
        hasVisas && (
          <Card
            image="BG_VISA_HOME"
            title="homeDravelin"
            description="submitVisaApplicationsAndMakePaymentOnline"
            onPress={() => openChecked(navigation, 'VISA_TAB')}
            button="IndividualApply"
            onButton={() => openChecked(navigation, 'SELECT_PROFILE', { eVisaOnline: true, cardType: 'FOREIGN' })}
          />
        )
      )}
    </View>
  );
}

interface CardProps {
  image: ImageKey;
  isLight?: boolean;
  title: TextKey;
  description: TextKey;
  /**
   * Left undefined at a counter, where only the button of the card has a handler.
   */
  onPress?: () => void;
  button: TextKey;
  onButton: () => void;
}

/**
 * `rest` carries `image`, `isLight` and `onPress` on to `PictureCard`, and so would any property
 * newly added to `CardProps`. Title and button label lose their line breaks through `oneLine`,
 * while the description keeps those of the catalogue.
 */
const Card = ({ title, description, button, onButton, ...rest }: CardProps) => (
  <PictureCard {...rest} title={oneLine(strings(title))} description={strings(description)} style={styles.place}>
    <Button label={oneLine(strings(button))} onPress={onButton} style={styles.button} />
  </PictureCard>
);

/**
 * A card needs 264 plus two margins of 12, which is 288, so two fit side by side from a width of
 * 576 and wrap below that. The empty `place` view at a counter takes the fourth position; without
 * it the third card would stretch over the whole second row.
 */
const styles = StyleSheet.create({
  cards: { flexDirection: 'row', flexWrap: 'wrap' },
  // Where there is room, two cards stand side by side.
  place: { flexGrow: 1, flexShrink: 1, flexBasis: 264, minHeight: 232, marginHorizontal: 12 },
  button: { minHeight: 48, marginHorizontal: 16, marginBottom: 16 },
});
