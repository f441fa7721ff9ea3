import { type RefObject, useDeferredValue, useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { E_FORM_TYPE } from '@/shared/domain/forms/formChoices';
import { SUBMISSION_MENU, type CardMenuRow } from '@/shared/domain/menus';
import type { ArrivalMovement } from '@/shared/domain/records/arrival';
import type { VisaMovement } from '@/shared/domain/records/visa';
import { getArrivalStatusText } from '@/shared/domain/statuses/statusLabels';
import { isOneOf } from '@/shared/domain/statuses/statuses';
import { useHookLanguage } from '@/shared/i18n/LanguageProvider';
import { strings } from '@/shared/i18n/catalogue';
import { Button } from '@/shared/ui/buttons/Button';
import { StatusChip } from '@/shared/ui/texts/StatusChip';
import { getArrivalStatusColor } from '@/shared/ui/theme/statusColors';
import { STYLES } from '@/shared/ui/theme/styles';
import { usePagePadding } from '@/shared/ui/screen/usePagePadding';
import { VisaCardViewShot, VisaStatus } from '../visa';
import { ArrivalActions } from './ArrivalActions';
import { ArrivalViewShot } from './ArrivalViewShot';
import { DeclarationPart } from './DeclarationPart';
import { ExistingVisa } from './ExistingVisa';
import { StateNotice } from './StateNotice';
import { declarationSections } from './declarationSections';
import { hasCode, hasDecision, isExpired, isOver, type Viewing, visaBlock } from './declarationState';

interface DetailSummitInformationScreenProps {
  data: ArrivalMovement;
  visaOnline: VisaMovement | null | undefined;
  viewing: Viewing;
  /** The card is what is shared. */
  onMenu: (action: CardMenuRow, card: RefObject<View | null>) => void;
}

/** One traveller's declaration. The page stays where it is when another one of the group is shown: at the border that is the code. */
export function DetailSummitInformationScreen(props: DetailSummitInformationScreenProps) {
  const paddingHorizontal = usePagePadding();
  return (
    <ScrollView style={STYLES.containerPrimary} contentContainerStyle={[styles.page, { paddingHorizontal }]}>
      <Declaration key={props.data.key} {...props} />
    </ScrollView>
  );
}

/** First what the border asks for, then everything that was declared. */
function Declaration({ data, visaOnline, viewing, onMenu }: DetailSummitInformationScreenProps) {
  const { language } = useHookLanguage();
  const card = useRef<View>(null);
  // The code is drawn before the long rest.
  const declared = useDeferredValue<ArrivalMovement | null>(data, null);
  const { edition, isCounter } = viewing;
  const expire = isExpired(data, viewing);
  const isValid = hasCode(data, viewing);
  const visa = visaBlock(data, visaOnline, viewing);
  const decided = !isCounter && hasDecision(visaOnline) && visaOnline;

  return (
    <>
      {isValid ? (
        <View style={styles.status}>
          <StatusChip text={getArrivalStatusText(data.status)} color={getArrivalStatusColor(data.status, edition)} />
        </View>
      ) : (
        <StateNotice data={data} expire={expire} />
      )}
      {(isValid || decided) && (
        <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.cards}>
          {isValid && (
            <View style={styles.card}>
              <ArrivalViewShot ref={card} data={data} visaOnline={visaOnline} edition={edition} expire={expire} />
              {edition === 'mainland' && (
                <Button kind="quiet" icon="share-outline" label={strings('Share')} onPress={() => onMenu(SUBMISSION_MENU.SHARE, card)} />
              )}
            </View>
          )}
          {decided && <VisaCardViewShot data={decided} />}
        </ScrollView>
      )}
      {edition === 'global' && <ArrivalActions data={data} expire={expire} isCounter={isCounter} hasCard={isValid} onMenu={(action) => onMenu(action, card)} />}
      {edition === 'mainland' && isOver(data, viewing) && !isOneOf(data.type, E_FORM_TYPE.GROUP) && (
        <Button label={strings('submitNewArrival')} onPress={() => onMenu(SUBMISSION_MENU.COPY, card)} style={styles.anew} />
      )}
      {visa === 'application' && visaOnline && <VisaStatus visa={visaOnline} />}
      {visa === 'existing' && <ExistingVisa data={data} />}
      {declared &&
        declarationSections(declared, edition, language).map((section) => <DeclarationPart key={section.title} section={section} language={language} />)}
    </>
  );
}

const styles = StyleSheet.create({
  page: { gap: 16, paddingVertical: 16 },
  cards: { flexGrow: 1, justifyContent: 'center', gap: 12, paddingHorizontal: 12 },
  card: { gap: 12 },
  status: { alignItems: 'center' },
  anew: { marginHorizontal: 12 },
});
