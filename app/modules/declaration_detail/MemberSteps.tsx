import { NextStepBar } from '@/app/modules/form';
import type { ArrivalMovement } from '@/shared/domain/records/arrival';

interface MemberStepsProps {
  travellers: readonly ArrivalMovement[];
  shown: ArrivalMovement;
  onShow: (traveller: ArrivalMovement) => void;
}

/** Buttons to the previous and the next traveller's code, within reach of the thumb of the hand that holds the phone. */
export function MemberSteps({ travellers, shown, onShow }: MemberStepsProps) {
  const index = travellers.indexOf(shown);
  const step = (count: number) => {
    const next = travellers[index + count];
    if (next) onShow(next);
  };
  return <NextStepBar isNotAbsolute index={index} length={travellers.length} disableBack={index <= 0} onBack={() => step(-1)} onNext={() => step(1)} />;
}
