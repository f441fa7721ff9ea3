/** What a travel document says, and what a reader should find there. */
export interface TravelDocument {
  /**
   * The code as the zone prints it. Germany is `D` there, which `rowsOf` pads to `D<<` and
   * `expectedOf` turns into `DEU`.
   */
  country: string;
  /** Passports have two rows, cards three. */
  kind: 'passport' | 'card';
  /**
   * Without its check digit, and at most nine characters: `rowsOf` cuts a longer number, while
   * `expectedOf` would still expect all of it.
   */
  number: string;
  /**
   * Capital letters from A to Z and spaces. Only spaces are turned into fillers, and other
   * characters would enter the zone unchanged.
   */
  surname: string;
  givenNames: string;
  /**
   * Empty when the document doesn't state it; the zone then has a filler.
   */
  sex: 'M' | 'F' | '';
  /** YYMMDD */
  birth: string;
  expiry: string;
  /**
   * A passport has room for 14 characters and a check digit, a card for 15 characters without one.
   * What is longer is cut.
   */
  personalNumber?: string;
}

const passport = (
  country: string,
  number: string,
  surname: string,
  givenNames: string,
  sex: TravelDocument['sex'],
  birth: string,
  expiry: string,
  personalNumber = '',
): TravelDocument => ({
  country,
  kind: 'passport',
  number,
  surname,
  givenNames,
  sex,
  birth,
  expiry,
  personalNumber,
});
/**
 * The spread has to come first, so that `kind` replaces the value that `passport` sets.
 */
const card = (...fields: Parameters<typeof passport>): TravelDocument => ({ ...passport(...fields), kind: 'card' });

/** People of twenty countries, with the names and numbers that are hard to read. */
export const DOCUMENTS: TravelDocument[] = [
  passport('PRT', 'CC263871', 'SILVA', 'ANA', 'F', '900115', '310404', '12345678'),
  passport('D', 'C01X00T47', 'MUELLER', 'HANS PETER', 'M', '640812', '270228'),
  passport('FRA', '15AZ89012', 'DUPONT DE LIGONNES', 'MARIE CLAIRE', 'F', '851224', '300919'),
  passport('GBR', '925076473', 'O CONNOR', 'SEAN', 'M', '780301', '290630'),
  passport('USA', '340020013', 'WASHINGTON', 'GEORGE WALKER', 'M', '460706', '281010', '100181'),
  passport('CHN', 'E00000185', 'ZHANG', 'XIAOMING', 'M', '990909', '330808', 'LHNMKQPB'),
  passport('JPN', 'TK8010213', 'GAIMU', 'SAKURA', 'F', '791120', '280320'),
  passport('KOR', 'M70689098', 'LEE', 'SUYEON', 'F', '881201', '310331', '2154710M'),
  passport('VNM', 'B8885520', 'NGUYEN', 'THI BICH NGOC', 'F', '010203', '300101', '025301008'),
  passport('THA', 'AA5068168', 'SRISAWATWATTANAKUL', 'NATTHAPHON', 'M', '930531', '271130', '1103700850142'),
  passport('ESP', 'ZAB000254', 'GARCIA LOPEZ', 'MARIA DEL CARMEN', 'F', '800101', '290101', 'A9999999900'),
  passport('NLD', 'SPEC12014', 'VAN DER BERG', 'WILLEKE LISELOTTE', 'F', '650310', '320309', '999999990'),
  passport('PHL', 'P0000045A', 'DE LA CRUZ', 'JUAN MIGUEL', 'M', '860817', '290625'),
  passport('IND', 'J8369854', 'RAMADUGULA', 'SITA MAHA LAKSHMI', 'F', '590923', '311010'),
  passport('AUS', 'N1000964', 'SMITH JONES', 'JACK', 'M', '110215', '270614'),
  passport('BRA', 'FZ156873', 'DOS SANTOS OLIVEIRA', 'JOAO', 'M', '720620', '310725'),
  passport('LKA', 'N7453128', 'WARNAKULASURIYA PATABENDIGE', 'USHANTHA JOSEPH CHAMINDA', 'M', '740127', '280526', '740270123V'),
  passport('MDG', 'A19V44172', 'RAKOTOMALALA ANDRIANARIVELO RAZAFINDRAKOTO', 'HERY', 'M', '950718', '300717'),
  passport('IDN', 'X1234567', 'SUHARTINI', '', 'F', '820421', '340420'),
  passport('POL', 'ZS0000177', 'KOWALSKA WISNIEWSKA', 'ZUZANNA', 'F', '960203', '321115', '96020312345'),
  passport('SWE', '59000002', 'OESTERLUND', 'BJOERN', 'M', '580808', '270814', '5808085678'),
  passport('KHM', 'N01234567', 'SOK', 'CHANTHA', '', '970414', '310413'),
  card('ESP', 'BAB000589', 'ESPANOLA ESPANOLA', 'CARMEN', 'F', '800101', '310602', '99999999R'),
  card('D', 'L01X00T47', 'MUSTERMANN', 'ERIKA', 'F', '640812', '271031'),
  card('BEL', '590330101', 'VAN DEN BOSSCHE', 'LOUIS JEAN', 'M', '850101', '290607', '85010100200'),
  card('NLD', 'SPECI2021', 'DE BRUIJN', 'WILLEKE', 'F', '650310', '310802'),
];

/** Adds the characters with the weights 7, 3 and 1 in turn. Letters count from 10 on, and fillers count 0. */
const checkDigit = (text: string) =>
  String(text.split('').reduce((sum, character, index) => sum + (character === '<' ? 0 : Number.parseInt(character, 36)) * [7, 3, 1][index % 3], 0) % 10);

/**
 * Cuts before it pads, so the result has exactly `length` characters.
 */
const fill = (text: string, length: number) => text.replaceAll(' ', '<').slice(0, length).padEnd(length, '<');
/**
 * For `310404` the sum is 21 + 3 + 0 + 28 + 0 + 4 = 56, so the result is `3104046`.
 */
const checked = (text: string) => text + checkDigit(text);

/** When the names are too long, the zone keeps at least the first letter of the given names. */
const fitNames = (surname: string, givenNames: string, length: number) => `${surname.slice(0, length - (givenNames ? 3 : 0)).trim()}<<${givenNames}`;

/** The rows of the machine-readable zone. */
export function rowsOf({ country, kind, number, surname, givenNames, sex, birth, expiry, personalNumber = '' }: TravelDocument): string[] {
  const state = fill(country, 3);
  // The number is padded before its digit is added, which keeps the digit in the tenth place:
  // `J8369854` becomes `J8369854<4`.
  const numbers = { number: checked(fill(number, 9)), birth: checked(birth), expiry: checked(expiry) };
  // A passport row of 44 has 39 places left after `P<` and the state. Given names reserve three of
  // them, so the surname that begins with `RAKOTOMALALA` is cut to 36 characters and ends in
  // `RAZAFIND<<H`.
  const names = fitNames(surname, givenNames, kind === 'passport' ? 39 : 30);
  if (kind === 'passport') {
    // Without a personal number the place of its check digit is a filler too, not a 0.
    const personal = personalNumber ? checked(fill(personalNumber, 14)) : fill('', 15);
    // The last digit covers the fields together with their own check digits, but neither the state
    // nor the sex.
    const whole = checkDigit(numbers.number + numbers.birth + numbers.expiry + personal);
    return [fill(`P<${state}${names}`, 44), `${numbers.number}${state}${numbers.birth}${sex || '<'}${numbers.expiry}${personal}${whole}`];
  }
  const optional = fill(personalNumber, 15);
  // On a card the optional field stands in the first row, so it is counted before the dates. The
  // order matters, because the weights depend on the position.
  const whole = checkDigit(numbers.number + optional + numbers.birth + numbers.expiry + fill('', 11));
  return [`ID${state}${numbers.number}${optional}`, `${numbers.birth}${sex || '<'}${numbers.expiry}${state}${fill('', 11)}${whole}`, fill(names, 30)];
}

/** The fields that a reader should give. Names that are too long for the zone are expected as far as the zone has them. */
export function expectedOf(document: TravelDocument) {
  const rows = rowsOf(document);
  // Skips `P<` and the three places of the state. On a card the names have the third row to
  // themselves.
  const names = document.kind === 'passport' ? rows[0].slice(5) : rows[2];
  // The first `<<` parts the surname from the given names, and single fillers become spaces. For
  // `SUHARTINI` the second part is empty, so the only name is expected as the given name and the
  // surname stays empty.
  const [surname, givenNames = ''] = names.split('<<').map((part) => part.replaceAll('<', ' ').trim());
  return {
    documentNumber: document.number,
    nationalityCountryCode: document.country === 'D' ? 'DEU' : document.country,
    surname: givenNames ? surname : '',
    givenNames: givenNames || surname,
    sex: document.sex,
    dateOfBirth: document.birth,
    dateOfExpiry: document.expiry,
    personalNumber: document.personalNumber ?? '',
  };
}
