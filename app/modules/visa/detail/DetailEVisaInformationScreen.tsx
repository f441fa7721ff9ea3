/*
 * Shows one visa application with the step that the traveller can take next. The top of the page
 * depends on how far the application has come: notes, the decision card, the status and the
 * documents. The sections with the stated details are drawn in a later pass. Several hooks find
 * out whether the traveller has declared the arrival or applied again, and from their answers the
 * component picks a single main button. That button stays below the scrolling page, with the chat
 * beside it or in its place.
 */
import { useDeferredValue } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { FastImageWithViewing, FilesInput } from '@/app/modules/attachments';
import { InvoiceCard, OtherPassportNote, RecordSection } from '@/app/modules/record_cards';
import { useEdition } from '@/shared/edition';
import type { ArrivalMovement } from '@/shared/domain/records/arrival';
import type { Nothing } from '@/shared/domain/records/values';
import type { VisaMovement } from '@/shared/domain/records/visa';
import { isIssuedAtCounter } from '@/shared/domain/visas/counterVisa';
import { isPaidInForm } from '@/shared/domain/visas/visaOptionSets';
import { isDecided, isHandedIn, isInReview, isRefused } from '@/shared/domain/visas/visaProgress';
import { strings } from '@/shared/i18n/catalogue';
import { useHookLanguage } from '@/shared/i18n/LanguageProvider';
import { ActivityButton } from '@/shared/ui/buttons/ActivityButton';
import { InfoComponent } from '@/shared/ui/texts/InfoComponent';
import { IMAGES } from '@/shared/ui/pictures/images';
import { Text } from '@/shared/ui/texts/Text';
import { THEME } from '@/shared/ui/theme/theme';
import { usePagePadding } from '@/shared/ui/screen/usePagePadding';
import { counterText } from '../counterText';
import { useOpening, useUndeclared } from '../opening';
import { useSecondApplications } from '../secondApplications';
import { VisaCardViewShot } from '../VisaCardViewShot';
import { VisaStatus } from '../VisaStatus';
import { useNamedVisaType } from '../visaTypeNames';
import { visaSections } from './visaSections';

interface DetailEVisaInformationScreenProps {
  /**
   * The current record, which may change while the page is open. Status, card and buttons follow
   * it at once, the long sections a little later.
   */
  data: VisaMovement;
  /** The officers' latest message about the application. */
  notice: string | undefined;
  /** Opens the chat with the officers. Undefined for people who didn't make the application themselves. */
  onChat: (() => void) | undefined;
  /** Continues the declaration that was begun with this visa, or begins one. */
  onForm: (draft: ArrivalMovement | Nothing) => void;
  /**
   * Offered for a refused application, once it is known that no second one has been made.
   */
  onApplyAgain: () => void;
  /**
   * Works only during the review; in any other state the documents are shown but the field is
   * disabled.
   */
  onUploadFiles: () => void;
}

/** One traveller's application: first its status and the next steps, then everything that the traveller has stated. */
export function DetailEVisaInformationScreen({ data, notice, onChat, onForm, onApplyAgain, onUploadFiles }: DetailEVisaInformationScreenProps) {
  const { language } = useHookLanguage();
  // Together with the language it decides how visaSections words the details.
  const edition = useEdition();
  const paddingHorizontal = usePagePadding();
  // The code is drawn first, and the long rest of the page after it.
  const applied = useDeferredValue<VisaMovement | null>(data, null);
  const { refOtherDocumentsFiles, photo, visaType } = data;
  // Supplies the names of the visa type. It is spread before the type from the record, so the
  // record's own values win wherever both have one. Without a type in the record the sections get
  // none either.
  const namedVisaType = useNamedVisaType(visaType);
  // Keeps the note about another passport off the page and makes the next step wait for
  // hasAppliedAgain instead of draft.
  const wasRefused = isRefused(data);
  // While draft is undefined the search for a declaration is still running, and an application
  // that wasn't refused shows no next step yet.
  const { isUndeclared, draft } = useUndeclared(data);
  // The intended date of entry counts only while the declaration is outstanding; otherwise null
  // goes in. A text that comes back is shown under the status and holds back the button for the
  // declaration.
  const opening = useOpening(isUndeclared ? data.intendedDateOfEntryKey : null);
  // The hook takes a list, hence the array of one. It returns no function until it knows the
  // answer, so undefined here means "not known yet" and mustn't be read as false.
  const hasAppliedAgain = useSecondApplications([data])?.(data);
  // The button never leads elsewhere first: somebody may press it at once.
  const isNextUnknown = wasRefused ? hasAppliedAgain === undefined : draft === undefined;
  // A refused application without a successor leads to a new application. If hasAppliedAgain is
  // true, the second branch decides, as it does for applications that weren't refused: an
  // outstanding declaration with no opening text leads to the form. Take a granted visa whose
  // declaration is outstanding: with an opening text next is false and the chat button remains,
  // and once the text is gone the declaration button appears.
  const next =
    wasRefused && hasAppliedAgain === false
      ? ({ label: 'applyAgain', onPress: onApplyAgain } as const)
      : isUndeclared && !opening && ({ label: 'applyEArrival', onPress: () => onForm(draft) } as const);

  // The buttons are siblings of the ScrollView, so they stay in view. While the next step is
  // unknown, a loading button holds their place, but just for people who have the chat; for others
  // a button might never follow.
  return (
    <>
      <ScrollView contentContainerStyle={[styles.page, { paddingHorizontal }]}>
        {!!notice && (
          <View style={styles.notice}>
            <InfoComponent type="INFO" leftIcon="information-circle" text={notice} />
          </View>
        )}
        {isHandedIn(data) && !wasRefused && <OtherPassportNote record={data} visa={data} />}
        {isDecided(data) && <VisaCardViewShot data={data} />}
        <VisaStatus visa={data}>
          {wasRefused && hasAppliedAgain !== undefined && <Text>{strings(hasAppliedAgain ? 'appliedAlready' : 'visaRefusedNext')}</Text>}
          {isIssuedAtCounter(data) && <InfoComponent type="INFO" leftIcon="information-circle" text={counterText(data)} />}
          {opening && <InfoComponent type="NOTE" leftIcon="calendar-outline" text={opening} />}
        </VisaStatus>
        <RecordSection title={strings('Otherreferencesdocuments')}>
          <FilesInput
            files={refOtherDocumentsFiles ?? []}
            label={strings('Otherreferencesdocuments')}
            subTitle={strings('Tapheretouploadfilesorphotos')}
            disabled={!isInReview(data)}
            onPress={onUploadFiles}
          />
        </RecordSection>
        {isHandedIn(data) && isPaidInForm(data) && <InvoiceCard item={data} style={styles.flush} />}
        <RecordSection title={strings('Profile')}>
          <FastImageWithViewing
            source={photo?.downloadUrl ? { uri: photo.downloadUrl } : IMAGES.AVATAR_ACCOUNT}
            size="400"
            contentFit="cover"
            label={strings('ProfilePhoto')}
            style={styles.portrait}
          />
        </RecordSection>
        {applied &&
          // Length and entries stay as they were granted: the operator's list may have changed since.
          visaSections({ ...applied, visaType: visaType && { ...namedVisaType, ...visaType } }, edition, language).map(({ title, rows, paper }) => (
            <RecordSection key={title} title={strings(title)} rows={rows}>
              {!!paper?.downloadUrl && <FilesInput img={paper.downloadUrl} label={strings(title)} disabled />}
            </RecordSection>
          ))}
      </ScrollView>
      {isNextUnknown ? (
        onChat && <ActivityButton mainButtonLabel={strings('loading')} loading />
      ) : next ? (
        <ActivityButton
          mainButtonLabel={strings(next.label)}
          onSave={next.onPress}
          rightButton={onChat}
          rightButtonIcon="chatbubble"
          rightButtonLabel={strings('officersChat')}
        />
      ) : (
        onChat && <ActivityButton mainButtonLabel={strings('officersChat')} onSave={onChat} />
      )}
    </>
  );
}

/**
 * The portrait keeps the shape 2 to 3, so a width of 125 gives a height of 187.5. Its overflow is
 * hidden so that the picture is cut at the round corners.
 */
const styles = StyleSheet.create({
  page: { gap: 16, paddingVertical: 16 },
  clear: { paddingBottom: 96 },
  notice: { marginHorizontal: 12 },
  flush: { marginTop: 0 },
  portrait: { alignSelf: 'center', width: 125, aspectRatio: 2 / 3, marginBottom: 16, borderRadius: THEME.CARD_RADIUS, overflow: 'hidden' },
});
