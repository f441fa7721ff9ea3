import { type PropsWithChildren, type RefObject, useDeferredValue, useEffect, useEffectEvent, useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useReplaced } from '@/app/modules/declaration_lists';
import { counterVisa } from '@/shared/domain/declarations/borderCode';
import { E_FORM_TYPE } from '@/shared/domain/forms/formChoices';
import { isMemberHandedIn } from '@/shared/domain/groups/groupMembers';
import { SUBMISSION_MENU, type CardMenuRow } from '@/shared/domain/menus';
import type { Edition } from '@/shared/domain/edition';
import type { ArrivalMovement } from '@/shared/domain/records/arrival';
import type { VisaMovement } from '@/shared/domain/records/visa';
import { isOneOf, STATUS_OBJ_V2 } from '@/shared/domain/statuses/statuses';
import { useHookLanguage } from '@/shared/i18n/LanguageProvider';
import { strings } from '@/shared/i18n/catalogue';
import { Button } from '@/shared/ui/buttons/Button';
import { InfoComponent } from '@/shared/ui/texts/InfoComponent';
import { arrivalChip } from '@/shared/ui/texts/arrivalChip';
import { StatusChip } from '@/shared/ui/texts/StatusChip';
import { STYLES } from '@/shared/ui/theme/styles';
import { Drawn } from '@/shared/ui/screen/Drawn';
import { useOrientation } from '@/shared/ui/screen/OrientationProvider';
import { usePagePadding } from '@/shared/ui/screen/usePagePadding';
import { counterText, useVisa, VisaCardViewShot, VisaStatus } from '../visa';
import { OtherPassportNote } from '../record_cards';
import { ArrivalActions } from './ArrivalActions';
import { ArrivalViewShot } from './ArrivalViewShot';
import { DeclarationPart } from './DeclarationPart';
import { ExistingVisa } from './ExistingVisa';
import { StateNotice } from './StateNotice';
import { declarationSections } from './declarationSections';
import { hasCode, hasDecision, isCodeExpired, type Viewing, visaBlock } from './declarationState';
import { type ShowWhole, useOpeningPlace } from './useOpeningPlace';

interface DetailSummitInformationScreenProps {
  data: ArrivalMovement;
  visaOnline: VisaMovement | null | undefined;
  viewing: Viewing;
  /** `card` is the part of the page that is shared as a picture. */
  onMenu: (action: CardMenuRow, card: RefObject<View | null>) => void;
}

/**
 * One traveller's declaration. Whatever the size of the screen and its texts, the page opens at a position that shows the whole code. The children
 * stand above the declaration.
 */
export function DetailSummitInformationScreen({ children, ...props }: PropsWithChildren<DetailSummitInformationScreenProps>) {
  const paddingHorizontal = usePagePadding();
  const { frame, page, content, showWhole } = useOpeningPlace();
  return (
    <View ref={frame} style={STYLES.flx1}>
      <ScrollView ref={page} style={STYLES.containerPrimary}>
        <View ref={content}>
          {children}
          <View style={[styles.page, { paddingHorizontal }]}>
            <Declaration key={props.data.key} {...props} showWhole={showWhole} />
          </View>
        </View>
      </ScrollView>
    </View>
  );
}

/** First the card for the border, then everything that was declared. */
function Declaration({ data, visaOnline, viewing, onMenu, showWhole }: DetailSummitInformationScreenProps & { showWhole: ShowWhole }) {
  const card = useRef<View>(null);
  const code = useRef<View>(null);
  // The code is drawn first, and the long rest of the page after it.
  const declared = useDeferredValue<ArrivalMovement | null>(data, null);
  const { edition, isCounter } = viewing;
  const expire = isCodeExpired(data, viewing);
  const visa = visaBlock(data, visaOnline, viewing);
  // The page of a group shows no applications, but its members may have to pay for their visas, too.
  const application = useVisa(data.visa_key ?? '');
  const isShown = hasCode(data, application, viewing);
  const atCounter = expire ? null : counterVisa(data, application);
  const wayToCounter = atCounter && counterText(atCounter);
  const isChecked = !expire && !atCounter && isOneOf(data.status, STATUS_OBJ_V2.IN_REVIEW);
  const isReplaced = useReplaced([data]).has(data.key) && !expire;
  const decided = !isCounter && hasDecision(visaOnline) && visaOnline;
  const { widthChange } = useOrientation();
  // Where there is no code, the reason stands at the top of the page. A phone that is turned has less room for both, and the price at the counter comes late.
  const open = useEffectEvent(() => showWhole(code.current));
  useEffect(() => open(), [isShown, isChecked, wayToCounter, widthChange]);

  return (
    <>
      {isShown && !isChecked ? (
        <View style={styles.status}>
          <StatusChip {...arrivalChip(data.status, edition, expire)} />
        </View>
      ) : (
        <StateNotice data={data} expire={expire} application={application} hasCode={isShown} isCounter={isCounter} />
      )}
      {wayToCounter && (
        <View style={styles.notice}>
          <InfoComponent type="INFO" leftIcon="information-circle" text={wayToCounter} />
        </View>
      )}
      {isMemberHandedIn({ arrivalStatus: data.status }) && !expire && <OtherPassportNote record={data} visa={application} />}
      {(isShown || decided) && (
        <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.cards}>
          {isShown && (
            <View style={styles.card}>
              <ArrivalViewShot ref={card} codeRef={code} data={data} visaOnline={visaOnline} edition={edition} expire={expire} />
              {edition === 'mainland' && (
                <Button kind="quiet" icon="share-outline" label={strings('Share')} onPress={() => onMenu(SUBMISSION_MENU.SHARE, card)} />
              )}
            </View>
          )}
          {decided && <VisaCardViewShot data={decided} />}
        </ScrollView>
      )}
      {(isReplaced || (edition === 'mainland' && expire && !isOneOf(data.type, E_FORM_TYPE.GROUP))) && (
        <Button label={strings('submitNewArrival')} onPress={() => onMenu(SUBMISSION_MENU.COPY, card)} style={styles.anew} />
      )}
      {edition === 'global' && (
        <ArrivalActions data={data} expire={expire} isReplaced={isReplaced} isCounter={isCounter} hasCard={isShown} onMenu={(action) => onMenu(action, card)} />
      )}
      {edition === 'mainland' && !expire && !isShown && (
        <Button label={strings('Edit')} onPress={() => onMenu(SUBMISSION_MENU.EDIT, card)} style={styles.anew} />
      )}
      {visa === 'application' && visaOnline && <VisaStatus visa={visaOnline} />}
      {visa === 'existing' && <ExistingVisa data={data} />}
      {declared && (
        <Drawn of={declared}>
          <Answers data={declared} edition={edition} />
        </Drawn>
      )}
    </>
  );
}

/** Everything that was declared. Other programs may write answers that can't be drawn here, so this part is separate from the code. */
function Answers({ data, edition }: { data: ArrivalMovement; edition: Edition }) {
  const { language } = useHookLanguage();
  return declarationSections(data, edition, language).map((section) => <DeclarationPart key={section.title} section={section} language={language} />);
}

const styles = StyleSheet.create({
  page: { gap: 16, paddingVertical: 16 },
  cards: { flexGrow: 1, justifyContent: 'center', gap: 12, paddingHorizontal: 8 },
  card: { gap: 12 },
  status: { alignItems: 'center' },
  notice: { marginHorizontal: 12 },
  anew: { marginHorizontal: 12 },
});
