/*
 * Shows the `members` of the surrounding form and keeps no copy of them. Taps go to the actions of
 * `useMemberActions`, which open another screen or write a new list into the form, and the page
 * then renders from that list. A refused list is marked in one of two places: at the rows for
 * adding travellers while the group is empty, otherwise at each member whom `lacksSomething` picks
 * out.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { FormText, ShadowViewer, useErrorPlace, useFormState, useFormValues } from '@/app/modules/form';
import { ApplicantHeaderCard } from '@/app/modules/form_pages';
import type { GroupMember } from '@/shared/domain/forms/formValues';
import type { GlyphName } from '@/shared/domain/menus';
import { strings } from '@/shared/i18n/catalogue';
import { Glyph } from '@/shared/ui/pictures/Glyph';
import { PressableScale } from '@/shared/ui/buttons/PressableScale';
import { STYLES } from '@/shared/ui/theme/styles';
import { Text } from '@/shared/ui/texts/Text';
import { THEME } from '@/shared/ui/theme/theme';
import type { LacksSomething } from './memberList';
import { MemberRow } from './MemberRow';
import { type GroupKind, useMemberActions } from './useMemberActions';

interface GroupMemberFormProps extends GroupKind {
  /** Marks the members whose answers aren't complete. The step's check must use the same function. */
  lacksSomething: LacksSomething;
}

/**
 * One constant array stands in for missing members, so `shown` stays the same object from render
 * to render while the form has no list.
 */
const NOBODY: readonly GroupMember[] = [];

/** The first page of every group's form, with the group's name and its members. */
export function GroupMemberForm({ lacksSomething, ...kind }: GroupMemberFormProps) {
  const { members } = useFormValues('members');
  // The selector reduces the error to a boolean, so the page doesn't depend on the wording of the
  // message, which can contain a member's name.
  const isRefused = useFormState(({ errors }) => Boolean(errors.members));
  // `kind` is a new object on each render, but `useMemberActions` memoizes on `toRoute` and
  // `is_kh` separately, so `onMenu` stays the same and the memoized rows can skip rendering.
  const actions = useMemberActions(kind);
  const shown = members ?? NOBODY;
  const ways = useRef<View>(null);
  // Applies only to an empty group. Once there are members, each `MemberRow` reports its own
  // place.
  useErrorPlace(ways, isRefused && shown.length === 0);
  return (
    <>
      <ApplicantHeaderCard />
      <ShadowViewer title={strings('groupDetail')}>
        <FormText field="groupName" label={strings('groupName')} required stringType="symbol" autoCapitalize="words" />
      </ShadowViewer>
      <ShadowViewer title={strings('groupMembers')}>
        <View ref={ways}>
          <AddRow icon="people" label={strings('selectGroupMembers')} isWrong={isRefused && shown.length === 0} onPress={actions.select} />
          <AddRow icon="scan" label={strings('addNewProfile')} onPress={actions.scan} />
        </View>
        {shown.map((member) => (
          <MemberRow key={member.profile_key} member={member} isWrong={isRefused && lacksSomething(member, shown)} onMenu={actions.onMenu} />
        ))}
      </ShadowViewer>
    </>
  );
}

interface AddRowProps {
  icon: GlyphName;
  label: string;
  /**
   * Left out for the row that scans a new profile: in an empty group only the row for selecting
   * members turns red.
   */
  isWrong?: boolean;
  onPress: () => void;
}

const AddRow = ({ icon, label, isWrong, onPress }: AddRowProps) => (
  <PressableScale onPress={onPress} style={styles.row}>
    <View style={styles.badge}>
      <Glyph name={icon} color={THEME.WHITE} />
    </View>
    <Text weight="semi" style={[styles.label, isWrong && styles.wrong]}>
      {label}
    </Text>
    <Glyph name="chevron-forward" color={THEME.SUB_TITLE} />
  </PressableScale>
);

const styles = StyleSheet.create({
  row: { ...STYLES.rows, gap: 12, minHeight: 56, paddingHorizontal: 16, borderBottomWidth: 1, borderBottomColor: THEME.BORDER },
  badge: { ...STYLES.center, width: 36, height: 36, borderRadius: 18, backgroundColor: THEME.LINK },
  label: { flex: 1, fontSize: THEME.FONT_H6, color: THEME.LINK },
  wrong: { color: THEME.RED },
});
