/*
 * Turns a text table of airlines into seed records that can be looked up by code or found by
 * search. Each line of the table is one airline, with its columns separated by bars in the order
 * two-character code, three-letter code, name, country. The column names are given only where the
 * table is read, so a change in the order of columns has to be made in both places. To add an
 * airline, add one line; its key, id and search terms are derived from it. The two-character code
 * must be unique, because it becomes the key of the record.
 */
import { published, searchTerms, table } from './records';

/** Passenger airlines by the two characters that begin their flight numbers. */
const ROWS = `
  K6 | KHV | Air Doreduru             | Doreduru
  KR | KME | Doreduru Airways         | Doreduru
  ZA | SWM | Sky Zezode Airlines      | Doreduru
  A3 | AEE | Aegean Airlines          | Greece
  EI | EIN | Aer Lingus               | Ireland
  SU | AFL | Aeroflot                 | Russia
  AR | ARG | Aerolíneas Argentinas    | Argentina
  AM | AMX | Aeromexico               | Mexico
  G9 | ABY | Air Arabia               | United Arab Emirates
  KC | KZR | Air Astana               | Kazakhstan
  UU | REU | Air Austral              | France
  BT | BTI | airBaltic                | Latvia
  BX | ABL | Air Busan                | South Korea
  AC | ACA | Air Canada               | Canada
  CA | CCA | Air China                | China
  UX | AEA | Air Europa               | Spain
  AF | AFR | Air France               | France
  AI | AIC | Air India                | India
  IX | AXB | Air India Express        | India
  NX | AMU | Air Macau                | Macau
  MK | MAU | Air Mauritius            | Mauritius
  NZ | ANZ | Air New Zealand          | New Zealand
  PX | ANG | Air Niugini              | Papua New Guinea
  YP | APZ | Air Premia               | South Korea
  JU | ASL | Air Serbia               | Serbia
  RS | ASV | Air Seoul                | South Korea
  TN | THT | Air Tahiti Nui           | French Polynesia
  TS | TSC | Air Transat              | Canada
  AK | AXM | AirAsia                  | Malaysia
  KT | KTC | AirAsia Doreduru         | Doreduru
  D7 | XAX | AirAsia X                | Malaysia
  AS | ASA | Alaska Airlines          | United States
  NH | ANA | All Nippon Airways       | Japan
  G4 | AAY | Allegiant Air            | United States
  AA | AAL | American Airlines        | United States
  OZ | AAR | Asiana Airlines          | South Korea
  OS | AUA | Austrian Airlines        | Austria
  AV | AVA | Avianca                  | Colombia
  J2 | AHY | Azerbaijan Airlines      | Azerbaijan
  AD | AZU | Azul                     | Brazil
  UP | BHS | Bahamasair               | Bahamas
  PG | BKP | Bangkok Airways          | Thailand
  ID | BTK | Batik Air                | Indonesia
  OD | MXD | Batik Air Malaysia       | Malaysia
  JD | CBJ | Beijing Capital Airlines | China
  B2 | BRU | Belavia                  | Belarus
  BG | BBC | Biman Bangladesh Airlines | Bangladesh
  BA | BAW | British Airways          | United Kingdom
  SN | BEL | Brussels Airlines        | Belgium
  FB | LZB | Bulgaria Air             | Bulgaria
  BW | BWA | Caribbean Airlines       | Trinidad and Tobago
  CX | CPA | Cathay Pacific           | Hong Kong
  5J | CEB | Cebu Pacific             | Philippines
  CI | CAL | China Airlines           | Taiwan
  MU | CES | China Eastern Airlines   | China
  CZ | CSN | China Southern Airlines  | China
  OQ | CQN | Chongqing Airlines       | China
  QG | CTV | Citilink                 | Indonesia
  DE | CFG | Condor                   | Germany
  CM | CMP | Copa Airlines            | Panama
  OU | CTN | Croatia Airlines         | Croatia
  CY | CYP | Cyprus Airways           | Cyprus
  DL | DAL | Delta Air Lines          | United States
  KB | DRK | Druk Air                 | Bhutan
  ZE | ESR | Eastar Jet               | South Korea
  U2 | EZY | easyJet                  | United Kingdom
  WK | EDW | Edelweiss Air            | Switzerland
  MS | MSR | EgyptAir                 | Egypt
  LY | ELY | El Al                    | Israel
  EK | UAE | Emirates                 | United Arab Emirates
  ET | ETH | Ethiopian Airlines       | Ethiopia
  EY | ETD | Etihad Airways           | United Arab Emirates
  EW | EWG | Eurowings                | Germany
  BR | EVA | EVA Air                  | Taiwan
  FJ | FJI | Fiji Airways             | Fiji
  AY | FIN | Finnair                  | Finland
  FY | FFM | Firefly                  | Malaysia
  FZ | FDB | flydubai                 | United Arab Emirates
  XY | KNE | flynas                   | Saudi Arabia
  F9 | FFT | Frontier Airlines        | United States
  GA | GIA | Garuda Indonesia         | Indonesia
  G3 | GLO | Gol                      | Brazil
  GF | GFA | Gulf Air                 | Bahrain
  HU | CHH | Hainan Airlines          | China
  HA | HAL | Hawaiian Airlines        | United States
  HX | CRK | Hong Kong Airlines       | Hong Kong
  UO | HKE | HK Express               | Hong Kong
  IB | IBE | Iberia                   | Spain
  FI | ICE | Icelandair               | Iceland
  6E | IGO | IndiGo                   | India
  QZ | AWQ | Indonesia AirAsia        | Indonesia
  IR | IRA | Iran Air                 | Iran
  IA | IAW | Iraqi Airways            | Iraq
  AZ | ITY | ITA Airways              | Italy
  JL | JAL | Japan Airlines           | Japan
  J9 | JZR | Jazeera Airways          | Kuwait
  7C | JJA | Jeju Air                 | South Korea
  LS | EXS | Jet2                     | United Kingdom
  B6 | JBU | JetBlue                  | United States
  JQ | JST | Jetstar                  | Australia
  GK | JJP | Jetstar Japan            | Japan
  LJ | JNA | Jin Air                  | South Korea
  HO | DKH | Juneyao Air              | China
  KQ | KQA | Kenya Airways            | Kenya
  KL | KLM | KLM                      | Netherlands
  KE | KAL | Korean Air               | South Korea
  KU | KAC | Kuwait Airways           | Kuwait
  QV | LAO | Lao Airlines             | Laos
  LA | LAN | LATAM Airlines           | Chile
  JT | LNI | Lion Air                 | Indonesia
  LO | LOT | LOT Polish Airlines      | Poland
  8L | LKE | Lucky Air                | China
  LH | DLH | Lufthansa                | Germany
  LG | LGL | Luxair                   | Luxembourg
  MH | MAS | Malaysia Airlines        | Malaysia
  Q2 | DQA | Maldivian                | Maldives
  ME | MEA | Middle East Airlines     | Lebanon
  OM | MGL | MIAT Mongolian Airlines  | Mongolia
  8M | MMA | Myanmar Airways International | Myanmar
  RA | RNA | Nepal Airlines           | Nepal
  DD | NOK | Nok Air                  | Thailand
  DY | NOZ | Norwegian                | Norway
  WY | OMA | Oman Air                 | Oman
  PK | PIA | Pakistan International Airlines | Pakistan
  MM | APJ | Peach                    | Japan
  PC | PGT | Pegasus Airlines         | Turkey
  Z2 | APG | Philippines AirAsia      | Philippines
  PR | PAL | Philippine Airlines      | Philippines
  PD | POE | Porter Airlines          | Canada
  QF | QFA | Qantas                   | Australia
  QR | QTR | Qatar Airways            | Qatar
  QW | QDA | Qingdao Airlines         | China
  AT | RAM | Royal Air Maroc          | Morocco
  BI | RBA | Royal Brunei Airlines    | Brunei
  RJ | RJA | Royal Jordanian          | Jordan
  DR | RLH | Ruili Airlines           | China
  WB | RWD | RwandAir                 | Rwanda
  FR | RYR | Ryanair                  | Ireland
  S7 | SBI | S7 Airlines              | Russia
  SK | SAS | Scandinavian Airlines    | Sweden
  SV | SVA | Saudia                   | Saudi Arabia
  TR | TGW | Scoot                    | Singapore
  SC | CDG | Shandong Airlines        | China
  FM | CSH | Shanghai Airlines        | China
  ZH | CSZ | Shenzhen Airlines        | China
  3U | CSC | Sichuan Airlines         | China
  SQ | SIA | Singapore Airlines       | Singapore
  BC | SKY | Skymark Airlines         | Japan
  SA | SAA | South African Airways    | South Africa
  WN | SWA | Southwest Airlines       | United States
  SG | SEJ | SpiceJet                 | India
  9C | CQH | Spring Airlines          | China
  UL | ALK | SriLankan Airlines       | Sri Lanka
  7G | SFJ | StarFlyer                | Japan
  JX | SJX | Starlux Airlines         | Taiwan
  XQ | SXS | SunExpress               | Turkey
  LX | SWR | Swiss                    | Switzerland
  DT | DTA | TAAG Angola Airlines     | Angola
  TP | TAP | TAP Air Portugal         | Portugal
  RO | ROT | TAROM                    | Romania
  FD | AIQ | Thai AirAsia             | Thailand
  TG | THA | Thai Airways             | Thailand
  SL | TLM | Thai Lion Air            | Thailand
  VZ | TVJ | Thai VietJet Air         | Thailand
  GS | GCR | Tianjin Airlines         | China
  IT | TTW | Tigerair Taiwan          | Taiwan
  HV | TRA | Transavia                | Netherlands
  TU | TAR | Tunisair                 | Tunisia
  TK | THY | Turkish Airlines         | Turkey
  T5 | TUA | Turkmenistan Airlines    | Turkmenistan
  TW | TWB | T’way Air                | South Korea
  UA | UAL | United Airlines          | United States
  U6 | SVR | Ural Airlines            | Russia
  BS | UBG | US-Bangla Airlines       | Bangladesh
  HY | UZB | Uzbekistan Airways       | Uzbekistan
  VJ | VJC | VietJet Air              | Vietnam
  VN | HVN | Vietnam Airlines         | Vietnam
  VS | VIR | Virgin Atlantic          | United Kingdom
  VA | VOZ | Virgin Australia         | Australia
  V7 | VOE | Volotea                  | Spain
  VY | VLG | Vueling                  | Spain
  PN | CHB | West Air                 | China
  WS | WJA | WestJet                  | Canada
  WF | WIF | Widerøe                  | Norway
  W6 | WZZ | Wizz Air                 | Hungary
  MF | CXA | XiamenAir                | China
  ZG | TZP | Zipair                   | Japan
`;

/**
 * The names in the list match the columns of `ROWS` from left to right. The first line, for
 * example, gives `iata` "K6", `icao` "KHV", `name` "Air Doreduru" and `country` "Doreduru", with
 * "K6" again as `key` and `id`. The spread comes after `key` and `id`, so a new column with one of
 * those names would replace them, while `alias` and `keywords` come later and would win over a
 * column. Search terms are made from the name and both codes; the country is not passed on, so it
 * adds no terms of its own. `GET /eform/fetch-airline-by-code` compares `iata` for equality, so
 * the code must be written here exactly as clients send it.
 */
export const airlines = published(
  table(['iata', 'icao', 'name', 'country'], ROWS).map((airline) => ({
    key: airline.iata,
    id: airline.iata,
    ...airline,
    alias: '',
    keywords: searchTerms(airline.name, airline.iata, airline.icao),
  })),
);
