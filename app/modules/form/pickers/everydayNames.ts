/** Names by which people look for a country and which the server's list doesn't have, by the country's code of two letters. */
const COUNTRIES: Partial<Record<string, string>> = {
  AE: 'UAE, EAU, 阿联酋, ยูเออี',
  AU: '호주',
  CD: 'DRC, RDC, Zaire',
  CI: 'Ivory Coast, Costa de Marfil',
  CN: 'PRC, 中國',
  CV: 'Cabo Verde',
  CZ: 'Czech Republic, République tchèque, República Checa',
  GB: 'UK, Great Britain, England, Scotland, Wales, Northern Ireland, Grande-Bretagne, Angleterre, Écosse, Gran Bretaña, Inglaterra, Escocia, 英格兰, อังกฤษ',
  KR: '한국, 남한, Republic of Korea, 韓國',
  MM: 'Burma',
  MO: 'Macao, 澳門',
  NL: 'Holland, Hollande, Holanda, ฮอลแลนด์',
  RU: 'Russian Federation',
  SZ: 'Swaziland',
  TL: 'East Timor',
  TR: 'Türkiye, 터키',
  TW: '台灣, 臺灣',
  US: 'US, America, Amérique, América, EEUU, ÉU, 米国, 美國, Mỹ',
  ZA: '남아공',
};

/** Chinese names of cities. The server's list of cities is in English only. */
const CITIES: Partial<Record<string, string>> = {
  上海: 'Shanghai',
  三亚: 'Sanya',
  北京: 'Beijing',
  南京: 'Nanjing',
  南宁: 'Nanning',
  厦门: 'Xiamen',
  台北: 'Taipei',
  天津: 'Tianjin',
  广州: 'Guangzhou',
  成都: 'Chengdu',
  昆明: 'Kunming',
  曼谷: 'Bangkok',
  杭州: 'Hangzhou',
  武汉: 'Wuhan',
  河内: 'Hanoi',
  济南: 'Jinan',
  海口: 'Haikou',
  深圳: 'Shenzhen',
  福州: 'Fuzhou',
  西安: "Xi'an",
  贵阳: 'Guiyang',
  郑州: 'Zhengzhou',
  重庆: 'Chongqing',
  长沙: 'Changsha',
  青岛: 'Qingdao',
  吉隆坡: 'Kuala Lumpur',
  胡志明市: 'Ho Chi Minh City',
};

export const everydayNames = (countryCode: string | null | undefined): string[] => COUNTRIES[countryCode ?? '']?.split(', ') ?? [];

export const englishCity = (chinese: string): string | undefined => CITIES[chinese];
