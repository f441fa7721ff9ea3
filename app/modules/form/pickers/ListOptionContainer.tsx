import { type RouteProp, useRoute } from '@react-navigation/native';
import { getOptionTitle, type ListDataType, type ReferenceOption } from '@/shared/domain/forms/referenceLists';
import { useHookLanguage } from '@/shared/i18n/LanguageProvider';
import type { LanguageCode } from '@/shared/i18n/languages';
import type { RouteParameters } from '@/shared/routes';
import { Glyph } from '@/shared/ui/pictures/Glyph';
import { THEME } from '@/shared/ui/theme/theme';
import { tellAnswer } from './answers';
import { ListPicker, type ListPickerProps } from './ListPicker';
import { useLocalOptions } from './localOptions';
import { toPickedRecord } from './pickedRecord';
import { recordName } from './recordName';
import { RecordRow } from './RecordRow';
import { useClosing } from './useClosing';

/** Countries and cities are called as in the reader's language. Shows the three letters of a country, since names of countries can be alike. */
const titleOf = (listType: ListDataType, record: ReferenceOption, language: LanguageCode) => {
  if (listType === 'GEO_CITY') return recordName(record, language);
  if (listType !== 'GEO_COUNTRIES') return getOptionTitle(listType, record, language);
  const title = recordName(record, language);
  return title && record.alpha_3_code ? `${title} (${record.alpha_3_code})` : title;
};

/** Route "DATA_SELECTOR": asks for one record of a list. */
export const ListOptionContainer = () => <OptionPicker answerOf={toPickedRecord} />;

/** Route "DATA_SELECTOR_LOCAL": asks for one record of a list on the device. The answer is the whole record as the device keeps it. */
export const DataSelectorLocalFetchContainer = () => <OptionPicker useList={useLocalOptions} answerOf={(_listType, record) => record} />;

function OptionPicker({ useList, answerOf }: Pick<ListPickerProps, 'useList'> & { answerOf: typeof toPickedRecord }) {
  const close = useClosing();
  const { params } = useRoute<RouteProp<RouteParameters, 'DATA_SELECTOR'>>();
  const { language } = useHookLanguage();
  const { listType, field, title, additionalOptions, callback, icon, useLetterAvatar, noAvatar } = params;

  const choose = (record: ReferenceOption) =>
    close(() => {
      callback?.(listType, record);
      tellAnswer('event.selectedItem', { field, item: answerOf(listType, record, language) });
    });

  return (
    <ListPicker
      request={params}
      useList={useList}
      title={title}
      first={additionalOptions}
      close={close}
      renderRow={(record) => {
        const name = titleOf(listType, record, language);
        return (
          name !== '' && (
            <RecordRow
              title={name}
              code={listType === 'CARRIER_CODES' ? record.iata : null}
              detail={record.code && `(${record.code})`}
              icon={icon}
              useLetterAvatar={useLetterAvatar}
              noAvatar={noAvatar}
              onPress={() => choose(record)}
              right={<Glyph name="chevron-forward" size={18} color={THEME.SUB_TITLE} />}
            />
          )
        );
      }}
    />
  );
}
