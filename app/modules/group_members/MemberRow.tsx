/*
 * Shows one member of a group with up to two notices under their details, and hands each choice
 * from the menu to `onMenu` together with the member. The first notice asks for missing answers or
 * for another visa after a refusal, and its button does the same as the menu's edit action. The
 * second appears when the profile has changed but the member keeps the former data. The row
 * changes nothing itself: the group's form owns the member and passes a new object after a change.
 */
import { memo, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useErrorPlace } from '@/app/modules/form';
import { ProfileCardMenu, profileLines, TravellerSummary } from '@/app/modules/profile';
import { useIsOutdated } from '@/app/modules/record_cards';
import { useEdition } from '@/shared/edition';
import type { GroupMember } from '@/shared/domain/forms/formValues';
import { memberMenu, type CardMenuRow } from '@/shared/domain/menus';
import { followsProfile, isLeftRefused, isMemberHandedIn } from '@/shared/domain/groups/groupMembers';
import { hasArrived } from '@/shared/domain/statuses/statuses';
import { withCorrection } from '@/shared/domain/visas/otherPassport';
import { isApplication, isPaidInForm } from '@/shared/domain/visas/visaOptionSets';
import { strings } from '@/shared/i18n/catalogue';
import { useHookLanguage } from '@/shared/i18n/LanguageProvider';
import { Button } from '@/shared/ui/buttons/Button';
import { STYLES } from '@/shared/ui/theme/styles';
import { Text } from '@/shared/ui/texts/Text';
import { THEME } from '@/shared/ui/theme/theme';

interface MemberRowProps {
  member: GroupMember;
  /** Whether some of the member's answers are missing. */
  isWrong: boolean;
  /**
   * Takes the member as an argument, so that the list can pass one function to all rows. A closure
   * for each member would defeat `memo`.
   */
  onMenu: (action: CardMenuRow['key'], member: GroupMember) => void;
}

/** What to do for a member whose passport or name has changed, and whether it costs another visa. */
function wayToNewPassport(member: GroupMember): string {
  // The extra line about a new visa to pay needs both: an application, and one that is paid for in
  // the form. Otherwise the text only says to select the member again.
  const isBought = isApplication(member) && isPaidInForm(member);
  const steps = [strings('selectMemberAgain'), ...(isBought ? [strings('newVisaToPay')] : [])].join('\n');
  // `withCorrection` gets the status of the visa under the name `status`, whereas a member stores
  // it as `visaStatus`.
  return withCorrection(steps, { ...member, status: member.visaStatus });
}

/** One traveller of a group, with a menu. */
export const MemberRow = memo(({ member, isWrong, onMenu }: MemberRowProps) => {
  const { language } = useHookLanguage();
  const edition = useEdition();
  const row = useRef<View>(null);
  useErrorPlace(row, isWrong);
  // Counts even before the form is checked, and its message takes precedence: a refused member
  // with missing answers is told to choose a visa.
  const needsVisa = isLeftRefused(member);
  // A member who still follows their profile needs no notice, since `useMemberChanges` brings the
  // new data into the form. After arrival the notice is dropped as well.
  const isKept = !hasArrived(member) && !followsProfile(member, isMemberHandedIn(member));
  // The hook has to stay on the left of `&&`. On the right it would be skipped whenever `isKept`
  // is false, and the order of hooks would change between renders.
  const hasNewPassport = useIsOutdated(member) && isKept;
  return (
    <View ref={row} style={styles.row}>
      <TravellerSummary traveller={member} lines={profileLines(member, language, edition, true)}>
        {(isWrong || needsVisa) && (
          <>
            <Text style={styles.wrong}>{strings(needsVisa ? 'visaRefusedChoose' : 'Pleasefillintherequiredinformation')}</Text>
            <Button kind="quiet" label={strings('Edit')} onPress={() => onMenu('EDIT', member)} style={styles.edit} />
          </>
        )}
        {hasNewPassport && <Text style={styles.wrong}>{wayToNewPassport(member)}</Text>}
      </TravellerSummary>
      <ProfileCardMenu profile={member} rows={memberMenu(edition, member)} onMenu={(action) => onMenu(action, member)} />
    </View>
  );
});

const styles = StyleSheet.create({
  row: { ...STYLES.rows, paddingVertical: 12, paddingHorizontal: 16, borderBottomWidth: 1, borderBottomColor: THEME.BORDER },
  edit: { alignSelf: 'flex-start', marginTop: 8 },
  wrong: { marginTop: 4, fontSize: THEME.FONT_P, color: THEME.RED },
});
