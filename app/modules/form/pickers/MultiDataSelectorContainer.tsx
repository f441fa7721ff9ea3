/*
 * Lets a person tick several records in a ListPicker and hands them over together. The ticks are
 * kept here and not in the list, so a new search doesn't clear them. Records whose keys came with
 * the route are shown ticked and disabled, and they are not part of the answer.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import type { ReferenceOption } from '@/shared/domain/forms/referenceLists';
import { useHookLanguage } from '@/shared/i18n/LanguageProvider';
import type { RouteParameters } from '@/shared/routes';
import { Glyph } from '@/shared/ui/pictures/Glyph';
import { THEME } from '@/shared/ui/theme/theme';
import { ListPicker } from './ListPicker';
import { RecordRow } from './RecordRow';
import { recordName } from './recordName';
import { useClosing } from './useClosing';

/** Route "MULTI_DATA_SELECTOR": asks for several records of a list. */
export function MultiDataSelectorContainer() {
  const close = useClosing();
  const { params } = useRoute<RouteProp<RouteParameters, 'MULTI_DATA_SELECTOR'>>();
  const { language } = useHookLanguage();
  const { listType, title, selectedKeys = [], callbackMultiItem, icon, useLetterAvatar } = params;
  // Starts empty even if `selectedKeys` has entries. With "A" held and "B" and "C" ticked, the
  // callback gets only "B" and "C".
  const [chosen, setChosen] = useState<readonly ReferenceOption[]>([]);

  // Compares keys, so a record stays ticked even when the list supplies it as another object.
  const isChosen = ({ key }: ReferenceOption) => chosen.some((record) => record.key === key);
  // New picks go to the end, so the answer keeps the order of ticking.
  const toggle = (record: ReferenceOption) => setChosen(isChosen(record) ? chosen.filter(({ key }) => key !== record.key) : [...chosen, record]);

  // The grey colour is only a hint: "done" stays active and then answers with an empty array.
  return (
    <ListPicker
      request={params}
      title={title}
      doneColor={chosen.length > 0 ? undefined : THEME.SUB_TEXT}
      close={close}
      onDone={() => close(() => callbackMultiItem(listType, [...chosen]))}
      renderRow={(record) => {
        // A held record has the tick in the text colour, a newly picked one in the link colour.
        const isHeld = selectedKeys.includes(record.key ?? '');
        const isPicked = isChosen(record);
        const isTicked = isHeld || isPicked;
        return (
          <RecordRow
            title={recordName(record, language)}
            icon={icon}
            useLetterAvatar={useLetterAvatar}
            disabled={isHeld}
            accessibilityRole="checkbox"
            aria-checked={isTicked}
            onPress={() => toggle(record)}
            right={<Glyph name={isTicked ? 'checkbox' : 'square-outline'} size={24} color={isPicked ? THEME.LINK : THEME.TEXT} />}
          />
        );
      }}
    />
  );
}
