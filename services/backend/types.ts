import type { ArrivalBuildServices } from '@/shared/domain/builders/arrivalBuild';
import type { VisaBuildServices } from '@/shared/domain/builders/visaBuild';
import type { Edition } from '@/shared/domain/edition';
import type { TravellerCategory } from '@/shared/domain/formChoices';
import type { ArrivalMovement } from '@/shared/domain/records/arrival';
import type { Invoice } from '@/shared/domain/records/invoice';
import type {
  AirlineObj,
  CountryObj,
  DeclarationQuestion,
  PassportTypeObj,
  PhoneCountryCode,
  VisaExemption,
  VisaTerm,
  VisaType,
} from '@/shared/domain/records/references';
import type { Profile, TravellerDetail } from '@/shared/domain/records/traveller';
import type { DayKey } from '@/shared/domain/records/values';
import type { VisaMovement } from '@/shared/domain/records/visa';
import type { ListDataType, ReferenceOption } from '@/shared/domain/referenceLists';

/** Where saves write to. The profiles are those of the account that saves. */
export type SavedCollection = 'cam_arrival_movement' | 'cam_visa_online_movement' | 'profiles' | 'invoice' | 'notifications';

/** A record or a part of one: the fields that it names are set as a whole, the stored record keeps its others. */
export interface RecordWrite {
  collection: SavedCollection;
  record: Record<string, unknown> & { key: string };
}

export interface ListRequest {
  listType?: ListDataType;
  /** The parent's key, the travel mode's, or that of the wanted default record. */
  selectedKey?: string | null;
  orderByField?: string;
  searchText?: string;
  /** The last record of the page before. */
  pageParam?: ReferenceOption | null;
}

export interface ListPage<Row = ReferenceOption> {
  results: Row[];
  /** Where the next page begins; null on the last one. */
  next: Row | null;
}

export interface SubmissionFilter {
  created_by: string;
  /** 1 for groups, any other key for one traveller's declarations; all without it. */
  type_key?: number | null;
  cardType?: TravellerCategory;
  isSubmitted?: boolean;
  isDraft?: boolean;
  /** Only arrivals before this day. */
  expiryKey?: DayKey | null;
}

/** The traveller of whom a search looks for records. */
export type Traveller = TravellerDetail;

/** A stop function. */
export type Stop = () => void;

/**
 * What the features need of a server, for one person. Each edition has its own form of it.
 * Every wait ends: a call rejects when the server refuses or doesn't answer in
 * time. Only the searches for doubles give nothing then, as forms go on without.
 */
export interface Backend extends VisaBuildServices, ArrivalBuildServices {
  edition: Edition;
  /** Whose server it is: the key under which the person's records are kept, the empty text for nobody. */
  account: string;

  /** Done when the server has confirmed every record. Saving the same records again makes no double. */
  save: (writes: readonly RecordWrite[]) => Promise<void>;

  /** The application that belongs to a declaration: its header and its travellers. */
  getVisaByArrivalKey: (arrivalHeaderKey: string) => Promise<VisaMovement[]>;
  getVisaByKey: (key: string) => Promise<VisaMovement | null>;
  getSelectedInvoice: (key: string) => Promise<Invoice | null>;
  /** The account's applications of these statuses. */
  getVisaOnline: (statusKeys: readonly number[]) => Promise<VisaMovement[]>;
  /** A traveller's applications, in review or granted, that no declaration uses yet; newest first. */
  fetchVisaOnlineDetail: (uniqueRefId: string) => Promise<VisaMovement[]>;
  fetchProfileByKey: (key: string) => Promise<Profile | null>;

  /** The named invoice, else the newest of the application, now and after every change. */
  watchInvoice: (invoice: { key?: string | null; visaHeaderKey: string }, listener: (invoice: Invoice | null) => void) => Stop;
  watchVisa: (key: string, listener: (row: VisaMovement | null) => void) => Stop;
  /** A page of the account's declarations, now and after every change. */
  fetchSubmissions: (
    filter: SubmissionFilter,
    after: ArrivalMovement | null,
    listener: (page: ListPage<ArrivalMovement>) => void,
    onError: (error: unknown) => void,
  ) => Stop;

  /** Declarations under way for the same traveller. The day bounds the search outside the mainland edition. */
  checkExistArrivalProfile: (traveller: Traveller, fromDay: DayKey) => Promise<ArrivalMovement[]>;
  checkExistPassportNo: (traveller: Traveller) => Promise<ArrivalMovement[]>;
  checkExistUserProfile: (passportNumber: string, nationalityKey: string) => Promise<Profile | null>;
  /** The latest submitted declaration of a traveller who arrives on that day or later. */
  checkUpdateArrival: (traveller: Traveller, fromDay: DayKey) => Promise<ArrivalMovement | null>;
  checkVisaOnline: (passportNumber: string, phoneNumber: string, phoneCountryCode: PhoneCountryCode | null) => Promise<VisaMovement | null>;

  fetchDataSelector: (request: ListRequest) => Promise<ListPage>;
  /** The record with which a form fills a field that is still empty. */
  fetchDefaultData: (request: Pick<ListRequest, 'listType' | 'selectedKey'>) => Promise<ReferenceOption | null>;
  fetchVisaType: () => Promise<VisaType[]>;
  fetchDeclarationQuestion: () => Promise<DeclarationQuestion[]>;
  fetchVisaExceptions: (nationalityKey: string, passportTypeKey: string) => Promise<VisaExemption | null>;
  fetchVisaTermConditions: () => Promise<VisaTerm[]>;
  fetchPassportType: () => Promise<PassportTypeObj[]>;
  /** The country of a passport's three letters. */
  fetchMrzNationality: (code: string) => Promise<CountryObj | null>;
  /** The airline of the two characters with which flight numbers begin. */
  getFlight: (code: string) => Promise<AirlineObj | null>;

  /** A fresh token of the signed-in person for the payment pages. It is never logged. */
  getIdToken: () => Promise<string>;
  /** Asks the payment side about an invoice that the traveller has paid. Code 1 says that it is settled. */
  checkPayment: (invoiceKey: string) => Promise<{ code?: number }>;

  increaseVisaOnlineView: (videoKey: string) => Promise<void>;
}
