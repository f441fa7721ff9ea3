/*
 * Draws one visa application as a card for lists and the home screen. The outer component handles
 * touches and the menu of drafts, while Face fills in the photo, status and details. Both get the
 * name from nameOf, so they agree on whom the card is about. The edition decides which traveller,
 * date and visa wording appear, and the current day decides whether the visa counts as expired.
 */
import { useNavigation } from '@react-navigation/native';
import { memo } from 'react';
import { CardFace, CardLead, RecordCard } from '@/app/modules/record_cards';
import { useEdition } from '@/shared/edition';
import { useAuthStore } from '@/services/session/store';
import { useCertainDay } from '@/services/today';
import { E_FORM_TYPE } from '@/shared/domain/forms/formChoices';
import { visaMenu } from '@/shared/domain/menus';
import type { VisaMovement } from '@/shared/domain/records/visa';
import { getVisaStatusText } from '@/shared/domain/statuses/statusLabels';
import { isOneOf } from '@/shared/domain/statuses/statuses';
import { fullName, nationalityName } from '@/shared/domain/travellers/travellerNames';
import { isVisaOptionIn, no_application_options } from '@/shared/domain/visas/visaOptionSets';
import { endsBefore, isDraft, isGranted } from '@/shared/domain/visas/visaProgress';
import { entriesText, visaName } from '@/shared/domain/visas/visaTexts';
import { strings, withColon } from '@/shared/i18n/catalogue';
import { useHookLanguage } from '@/shared/i18n/LanguageProvider';
import type { Navigation } from '@/shared/routes';
import { RobotoMonoBold } from '@/shared/ui/fonts/fonts';
import { InfoRow } from '@/shared/ui/texts/InfoRow';
import { getVisaStatusColor } from '@/shared/ui/theme/statusColors';
import { THEME } from '@/shared/ui/theme/theme';
import { readDay, toDateKey } from '@/shared/utilities/dates';
import { toSQLDate } from '@/shared/utilities/dateTexts';
import { onVisaCard } from '../onVisaCard';
import { onVisaMenu } from '../onVisaMenu';
import { useNamedVisaType } from '../visaTypeNames';

interface ListVisaOnlineCardProps {
  /**
   * The card is memoised and props are compared by reference, so a changed application has to
   * arrive as a new object to be drawn again.
   */
  item: VisaMovement;
  /** The title of the page that the card opens. */
  title?: string;
}

/** One traveller's visa application. A touch opens it, and drafts also have a menu. */
export const ListVisaOnlineCard = memo(({ item, title }: ListVisaOnlineCardProps) => {
  const navigation = useNavigation<Navigation>();
  const edition = useEdition();
  const config = useAuthStore((state) => state.config);
  // Without a menu, as for every application past the draft stage, the card only opens. For
  // drafts, the edition, the account's configuration and whether it is a group shape the entries.
  return (
    <RecordCard
      name={nameOf(item, edition === 'global')}
      onPress={() => onVisaCard(item, navigation, { title })}
      menu={isDraft(item) ? visaMenu(edition, config, isOneOf(item.type, E_FORM_TYPE.GROUP)) : undefined}
      onMenu={(row) => onVisaMenu(row, item, navigation)}
    >
      <Face item={item} isGlobal={edition === 'global'} />
    </RecordCard>
  );
});

/**
 * Outside the global edition a group is represented by its leader. In the global edition, or where
 * no leader is recorded, the application's own fields are used.
 */
const travellerOf = (item: VisaMovement, isGlobal: boolean) => (!isGlobal && item.groupLeader) || item;

/**
 * A group name wins over any traveller's name, and an empty one falls through to the full name.
 */
const nameOf = (item: VisaMovement, isGlobal: boolean) => item.groupName || fullName(travellerOf(item, isGlobal));

function Face({ item, isGlobal }: { item: VisaMovement; isGlobal: boolean }) {
  const { language } = useHookLanguage();
  const { status, visaOption, application_no } = item;
  const visaType = useNamedVisaType(item.visaType);
  // This outranks the stored status: a granted visa whose time is over shows "Expired" in red and
  // loses its code.
  const isEnded = endsBefore(item, toDateKey(useCertainDay())!);
  const traveller = travellerOf(item, isGlobal);
  // Label and date are picked as a pair so that they can't drift apart: passport expiry in the
  // global edition, intended entry elsewhere. A missing date is shown as "-".
  const [label, date] = isGlobal
    ? (['datePSExpire', readDay(item.passportExpiryKey, item.passportExpiry)] as const)
    : (['IntendedDateOfEntry', readDay(item.intendedDateOfEntryKey, item.intendedDateOfEntry)] as const);
  // With the code "T", the lead reads "Visa T" plus the entries in brackets outside the global
  // edition, which shows the visa's name instead. The code needs a granted visa that hasn't ended,
  // and the global edition also withholds it for the options in no_application_options.
  return (
    <CardFace
      name={nameOf(item, isGlobal)}
      photo={traveller.photo?.downloadUrl}
      isGroup={isOneOf(item.type, E_FORM_TYPE.GROUP)}
      lead={<CardLead>{`${isGlobal ? visaName(visaType, language) : `${strings('Visa')} ${visaType?.code ?? ''}`} (${entriesText(visaType)})`}</CardLead>}
      status={isEnded ? { text: strings('Expired'), color: THEME.RED } : { text: getVisaStatusText(status), color: getVisaStatusColor(status) }}
      hasCode={!isEnded && isGranted(item) && !(isGlobal && isVisaOptionIn(visaOption, no_application_options))}
    >
      <InfoRow icon="passport" set="material" value={traveller.passportNumber} font={RobotoMonoBold} />
      <InfoRow icon="globe-outline" value={nationalityName(traveller.nationality, language)} />
      <InfoRow icon="calendar-outline" value={`${withColon(strings(label))}${toSQLDate(date, true, language === 'kh') || '-'}`} />
      <InfoRow icon="receipt-outline" value={application_no && `${withColon(strings('applicationNo'))}${application_no}`} />
    </CardFace>
  );
}
