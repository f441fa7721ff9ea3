import { StyleSheet, View } from 'react-native';
import { ShadowViewer, useForm } from '@/app/modules/form';
import { useQuery } from '@/services/queryCache';
import type { NamedVisa } from '@/shared/domain/declarations/servingVisas';
import { getUniqueRefId } from '@/shared/domain/travellers/travellerReference';
import { withCorrection } from '@/shared/domain/visas/otherPassport';
import { strings } from '@/shared/i18n/catalogue';
import { Button } from '@/shared/ui/buttons/Button';
import { InfoComponent } from '@/shared/ui/texts/InfoComponent';
import { outdatedRecords } from '@/storage/outdatedRecords';
import { VisaCard } from './VisaCard';

interface EarlierApplicationsProps {
  visas: readonly NamedVisa[];
  /** With `declaredAlready` the cards name the declarations that use the visas. */
  note: 'appliedAlready' | 'declaredAlready' | 'onlyForPassport';
}

/** Tells a traveller who is applying for a visa that they already have one or have applied for one, so that nobody pays twice for one journey. */
export const EarlierApplications = ({ visas, note }: EarlierApplicationsProps) => (
  <ShadowViewer title={strings('yourVisas')}>
    <View style={styles.note}>
      <InfoComponent
        type="NOTE"
        leftIcon="information-circle"
        text={note === 'onlyForPassport' ? withCorrection(strings(note), ...visas.map(({ visa }) => visa)) : strings(note)}
      />
    </View>
    {visas.map(({ visa, declaration }, index) => (
      <VisaCard
        key={visa.key}
        item={visa}
        isLast={index === visas.length - 1}
        namesHolder={note === 'onlyForPassport'}
        arrivalKey={note === 'declaredAlready' ? declaration?.dateArrivalKey : null}
      />
    ))}
  </ShadowViewer>
);

/** Tells a traveller that the search for their visas was refused or got no answer. They can continue without it, but nobody should take it for "none". */
export const UnknownApplications = ({ onRetry }: { onRetry: () => void }) => (
  <ShadowViewer title={strings('yourVisas')}>
    <View style={styles.unknown}>
      <InfoComponent type="WARNING" leftIcon="alert-circle" text={strings('visasNotChecked')} />
      <Button kind="quiet" label={strings('Refresh')} onPress={onRetry} />
    </View>
  </ShadowViewer>
);

/**
 * The traveller's applications that the form can't use, as they name another passport or another name than the traveller has now. Nobody should learn
 * this only at the border, or pay again without knowing why.
 */
export function useOutdatedApplications() {
  const { profile } = useForm();
  const readOutdated = async (): Promise<NamedVisa[]> => (await outdatedRecords(profile!)).visas.map((visa) => ({ visa }));
  return useQuery({ queryKey: ['outdatedRecords', getUniqueRefId(profile)], queryFn: readOutdated, enabled: Boolean(profile) });
}

const styles = StyleSheet.create({ note: { paddingHorizontal: 16, paddingTop: 8 }, unknown: { gap: 12, padding: 16, paddingTop: 8 } });
