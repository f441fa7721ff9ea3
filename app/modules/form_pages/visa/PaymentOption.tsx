import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useShallow } from 'zustand/react/shallow';
import type { FormValues } from '@/shared/domain/forms/formValues';
import { useFormValues } from '@/app/modules/form';
import { paymentMethods } from '@/app/modules/required_fields';
import { useAuthStore } from '@/services/session/store';
import type { PaymentOption as Method } from '@/shared/domain/visas/paymentOptions';
import { strings } from '@/shared/i18n/catalogue';
import { IMAGES } from '@/shared/ui/pictures/images';
import { Picture } from '@/shared/ui/pictures/Picture';
import { STYLES } from '@/shared/ui/theme/styles';
import { InfoComponent } from '@/shared/ui/texts/InfoComponent';
import { Text } from '@/shared/ui/texts/Text';
import { ChoiceCard } from './ChoiceCard';

interface PaymentOptionProps {
  selectedOption: { key?: string | null } | null | undefined;
  onSelectedOption: (method: Method | null) => void;
  /** Some ports accept cash from travellers of some nationalities. */
  port_of_entry: FormValues['portOfEntry'];
}

/** The payment methods that this traveller can use. */
export function PaymentOption({ selectedOption, onSelectedOption, port_of_entry: portOfEntry }: PaymentOptionProps) {
  const payment = { ...useFormValues('nationality', 'headerKey'), portOfEntry };
  const methods = useAuthStore(useShallow((state) => paymentMethods(payment, state)));

  // A draft may name cash, because it was begun at a counter. Nobody confirms a method that they can't see.
  const isHidden = Boolean(selectedOption) && !methods.some(({ key }) => key === selectedOption?.key);
  useEffect(() => {
    if (isHidden) onSelectedOption(null);
  });

  if (methods.length === 0) {
    return (
      <View style={styles.pause}>
        <InfoComponent type="NOTE" text={strings('payingPaused')} />
      </View>
    );
  }
  return methods.map((method, index) => {
    const { key, name, banks, code1, code2 } = method;
    return (
      <ChoiceCard
        key={key}
        label={code1 ? undefined : name}
        title={code1 && strings(code1)}
        description={code2 && strings(code2)}
        isSelected={selectedOption?.key === key}
        isLast={index === methods.length - 1}
        onPress={() => onSelectedOption(method)}
      >
        {banks.length > 0 && (
          <View style={styles.logos}>
            {banks.map((bank) => (
              <Picture alt="" key={bank} source={IMAGES[bank]} contentFit="contain" style={styles.logo} />
            ))}
            {/* Only a single wallet shows its name beside its logo; a row of card logos has no names. */}
            {banks.length === 1 && <Text weight="semi">{name}</Text>}
          </View>
        )}
      </ChoiceCard>
    );
  });
}

const styles = StyleSheet.create({
  pause: { paddingHorizontal: 12, paddingBottom: 12 },
  logos: { ...STYLES.rows, gap: 12 },
  logo: { width: 40, height: 24 },
});
