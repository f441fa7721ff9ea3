import { type ReactNode, useDeferredValue, useState } from 'react';
import { type ListRenderItem, View } from 'react-native';
import type { ReferenceOption } from '@/shared/domain/forms/referenceLists';
import { strings } from '@/shared/i18n/catalogue';
import { getEdition } from '@/shared/edition';
import { MyFlashList } from '@/shared/ui/lists/MyFlashList';
import { Spinner } from '@/shared/ui/screen/Spinner';
import { STYLES } from '@/shared/ui/theme/styles';
import { inSentence } from '../fields/inSentence';
import { ArrowBackHeaderCalender } from '../frame/ArrowBackHeaderCalender';
import { SearchBar } from '@/shared/ui/headers/SearchBar';
import { type RecordListRequest, useRecordList } from './useRecordList';
import { useKeyboardFocus } from './useKeyboardFocus';

export interface ListPickerProps {
  request: RecordListRequest;
  /** The hook that reads the records. */
  useList?: (request: RecordListRequest, searchText: string) => ReturnType<typeof useRecordList>;
  title?: string;
  /** Records that stand before those of the list. They show during every search. */
  first?: readonly ReferenceOption[];
  renderRow: (record: ReferenceOption) => ReactNode;
  /** Closes the picker without an answer. */
  close: () => void;
  /** The action of the button on the right of the header. */
  onDone?: () => void;
  doneColor?: string;
}

const NONE: readonly ReferenceOption[] = [];

/** A list of records with a search field that narrows the list while the person types. */
export function ListPicker({ request, useList = useRecordList, title = '', first = NONE, renderRow, close, onDone, doneColor }: ListPickerProps) {
  const hasKeyboard = useKeyboardFocus(close);
  const [searchText, setSearchText] = useState('');
  // Typing stays quick, as the list may follow a little later.
  const { rows, list, isLoading, isLoadingMore } = useList(request, useDeferredValue(searchText));
  const renderItem: ListRenderItem<ReferenceOption> = ({ item }) => <>{renderRow(item)}</>;
  return (
    <View style={STYLES.containerWhite}>
      <ArrowBackHeaderCalender
        isModal
        title={`${strings('choose')} ${inSentence(title)}`}
        onGoBack={close}
        onRight={onDone}
        rightText={strings('done')}
        rightColor={doneColor}
        process={isLoading}
      />
      <SearchBar
        value={searchText}
        onChangeText={setSearchText}
        placeholder={`${strings('search')} ${inSentence(title)}`}
        autoFocus={hasKeyboard || getEdition() === 'mainland'}
      />
      <MyFlashList
        {...list}
        data={[...first, ...rows]}
        renderItem={renderItem as never}
        ListFooterComponent={<View style={STYLES.fake}>{isLoadingMore && <Spinner />}</View>}
      />
    </View>
  );
}
