/*
 * Reads the route's parameters, keeps the title and the header switch for itself and hands the
 * rest on to SubmissionList as its filter. The header is drawn when isNotTopTab is set; otherwise
 * the list fills the screen alone.
 */
import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { View } from 'react-native';
import { E_FORM_TYPE } from '@/shared/domain/formChoices';
import { isOneOf } from '@/shared/domain/statuses';
import { strings } from '@/shared/i18n/catalogue';
import type { Navigation, RouteParameters } from '@/shared/routes';
import { ArrowBackHeader } from '@/shared/ui/ArrowBackHeader';
import { STYLES } from '@/shared/ui/styles';
import { SubmissionList } from './SubmissionList';

/** The route "LIST_DECLARATION". */
export function ListDeclaration() {
  const { goBack } = useNavigation<Navigation>();
  // The fallback to an empty object lets the route be opened without parameters. The type stays in
  // list because both the title and the query need it.
  const { title, isNotTopTab, ...list } = useRoute<RouteProp<RouteParameters, 'LIST_DECLARATION'>>().params ?? {};
  // A group or individual type decides the title; the one from the route is used for other types
  // or none.
  const kind = isOneOf(list.type, E_FORM_TYPE.GROUP) ? strings('GroupSub') : isOneOf(list.type, E_FORM_TYPE.INDIVIDUAL) ? strings('IndividualSub') : title;
  return (
    <View style={STYLES.containerPrimary}>
      {isNotTopTab && <ArrowBackHeader title={kind} goBack={goBack} />}
      <SubmissionList {...list} />
    </View>
  );
}
