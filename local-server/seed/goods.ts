/*
 * Builds the records for the units and currencies of goods from two text tables. `table` gives
 * rows with the named columns, the mapping adds a key and marks one default, and `published` takes
 * the result. The two lists choose their keys differently: a unit uses its own code, a currency
 * its place in the list.
 */
import { published, table } from './records';

/**
 * The code is kept twice, as `key` and as `code`. The first row becomes key "kg", code "kg", text
 * "Kilogram", and is the only default.
 */
export const goodUnits = published(
  table(
    ['code', 'text'],
    `
    kg   | Kilogram
    g    | Gram
    l    | Litre
    ml   | Millilitre
    pc   | Piece
    pr   | Pair
    box  | Box
    btl  | Bottle
    ctn  | Carton
    m    | Metre
    `,
  ).map((unit) => ({ key: unit.code, ...unit, isDefault: unit.code === 'kg' })),
);

/**
 * The columns are code, name, plural, symbol and rounding. USD gets the key "01", KHR "02" and VND
 * "26", so a row put in the middle shifts the keys of all rows after it. The padding keeps keys in
 * list order when they are sorted as text, up to 99 rows. The default mark follows the code USD
 * and not the place, so USD must stay first for both to agree. Symbols are not unique: CNY and JPY
 * share one, so tell currencies apart by code.
 */
const CURRENCIES = `
  USD | US dollar            | US dollars            | $    | 2
  KHR | Riel                 | Riels                 | ៛    | 0
  AUD | Australian dollar    | Australian dollars    | A$   | 2
  BND | Brunei dollar        | Brunei dollars        | B$   | 2
  CAD | Canadian dollar      | Canadian dollars      | C$   | 2
  CHF | Swiss franc          | Swiss francs          | CHF  | 2
  CNY | Chinese yuan         | Chinese yuan          | ¥    | 2
  DKK | Danish krone         | Danish kroner         | kr   | 2
  EUR | Euro                 | Euros                 | €    | 2
  GBP | Pound sterling       | Pounds sterling       | £    | 2
  HKD | Hong Kong dollar     | Hong Kong dollars     | HK$  | 2
  IDR | Indonesian rupiah    | Indonesian rupiahs    | Rp   | 0
  INR | Indian rupee         | Indian rupees         | ₹    | 2
  JPY | Japanese yen         | Japanese yen          | ¥    | 0
  KRW | South Korean won     | South Korean won      | ₩    | 0
  LAK | Lao kip              | Lao kips              | ₭    | 0
  MMK | Myanmar kyat         | Myanmar kyats         | K    | 0
  MYR | Malaysian ringgit    | Malaysian ringgits    | RM   | 2
  NOK | Norwegian krone      | Norwegian kroner      | kr   | 2
  NZD | New Zealand dollar   | New Zealand dollars   | NZ$  | 2
  PHP | Philippine peso      | Philippine pesos      | ₱    | 2
  SEK | Swedish krona        | Swedish kronor        | kr   | 2
  SGD | Singapore dollar     | Singapore dollars     | S$   | 2
  THB | Thai baht            | Thai baht             | ฿    | 2
  TWD | New Taiwan dollar    | New Taiwan dollars    | NT$  | 2
  VND | Vietnamese dong      | Vietnamese dong       | ₫    | 0
`;

/** The keys follow the order of the list, because some readers take the first record as the default. */
export const goodCurrencies = published(
  table(['code', 'name', 'name_plural', 'symbol', 'rounding'], CURRENCIES).map(({ rounding, ...currency }, index) => ({
    key: String(index + 1).padStart(2, '0'),
    ...currency,
    rounding: Number(rounding),
    isDefault: currency.code === 'USD',
  })),
);
