/**
 * Makes test declarations from nothing but their index, their count and a user's id, so the same
 * arguments give the same records in every run. Small functions fill in the nested objects, in
 * which little but the key and the name differs. The records come in groups of four, in which the
 * travellers point to their header by `headerKey`. Fields such as the status, the day of arrival
 * and the time of the last change vary with the index, so that filters and sorting have something
 * to do.
 */
const file = (key: string) => ({
  key,
  downloadUrl: `https://files.example/v0/b/uploads/o/passport%2F${key}_20240305140509_scan.jpg?alt=media&token=8c0d2f6a-5a3e-4f5b-9d43-0b8f4c5a7e21`,
  filename: `passport/${key}_20240305140509_scan.jpg`,
  fileSize: 184_213,
  fileType: 'image/jpeg',
  name: 'scan.jpg',
  type: 'image',
});

/**
 * The two-letter code is cut from the key: FRA gives FR. This suits the countries used below but
 * not every one: CHN would give CH, which is Switzerland.
 */
const country = (key: string, name: string) => ({
  key,
  id: 36,
  alpha_2_code: key.slice(0, 2),
  alpha_3_code: key,
  num_code: '036',
  en_short_name: name,
  en_nationality: name,
  kh_short_name: 'កម្ពុជា',
  kh_nationality: 'ខ្មែរ',
});

const area = (key: string) => ({ key, name: 'ភ្នំពេញ', en_name: 'Phnom Penh', geo_id: 12, geo_prefix: 'រាជធានី' });

const choice = (key: number, text: string) => ({ key, text });

/** Makes declarations as travellers hand them in. Each has a header and three travellers. */
export const declarations = (count: number, uid: string) =>
  Array.from({ length: count }, (_, index) => {
    // Records 0, 4, 8 and so on are headers. Record 6 belongs to declaration-000004, because 6 - 6
    // % 4 is 4. A count that isn't a multiple of four leaves the last group short.
    const isHeader = index % 4 === 0;
    // Padded to six digits, the keys sort as text in the order of their index.
    const key = `declaration-${String(index).padStart(6, '0')}`;
    const surname = ['SOK', 'CHAN', 'MARTIN', 'TANAKA', 'SILVA'][index % 5] ?? '';
    // `updated_at` moves on by a prime number of seconds, so its order isn't that of creation, yet
    // no two records share a time unless the count is a multiple of 7919. Of 10,000 records,
    // number 1 gets second 7919 and number 2 gets 5838, the remainder of 15,838.
    return {
      key,
      headerKey: `declaration-${String(index - (index % 4)).padStart(6, '0')}`,
      isHeader,
      isDeleted: index % 50 === 0,
      status: choice([1, 2, 3, 5][index % 4] ?? 1, 'Active'),
      type: { key: 1 + (index % 2), name: 'group' },
      created_by: uid,
      updated_by: uid,
      created_at: new Date(1_700_000_000_000 + index * 1000),
      updated_at: new Date(1_700_000_000_000 + ((index * 7919) % count) * 1000),
      keywords: ['~N/A~', surname, `${surname} ${index}`, ...Array.from(surname, (_letter, end) => surname.slice(0, end + 1))],
      groupName: `${surname} FAMILY ${index}`,
      profile_key: `profile-${index % 40}`,
      surname,
      givenName: `TRAVELLER ${index}`,
      gender: choice(1, 'Male'),
      passportNumber: `N${10_000_000 + index}`,
      passportExpiry: new Date(1_900_000_000_000),
      passportExpiryKey: 20300317,
      dateOfBirth: new Date(631_152_000_000),
      dob_key: 19900101,
      nationality: country('FRA', 'France'),
      birthCountry: country('FRA', 'France'),
      phoneCountryCode: { name: 'France', abbreviation: 'FR', callingCode: '33' },
      phoneNumber: `6${10_000_000 + index}`,
      email: `traveller${index}@example.com`,
      photo: file(`photo-${index}`),
      passport: file(`passport-${index}`),
      passportType: { key: 'ordinary', name: 'Ordinary passport', name_en: 'Ordinary passport', is_default: true, visa_types: ['A', 'B', 'C'] },
      occupationOption: { key: 'teacher', name_en: 'Teacher', name_kh: 'គ្រូបង្រៀន', name_ch: '教师', order: 4 },
      visaOption: { key: 'VISA_T', code: 'T', order: 1, text: 'Tourist visa' },
      dateOfArrival: new Date(1_800_000_000_000),
      dateArrivalKey: 20270115 + (index % 3),
      travelPurposeOption: { key: 'holiday', name_en: 'Holiday', name_kh: 'វិស្សមកាល', order: 1 },
      modeOfTravel: 'air',
      typeOfAirTransport: choice(1, 'Commercial'),
      carrierCode: { id: 1, name: 'Air France', iata: 'AF', icao: 'AFR', country: 'France' },
      flightNumber: 'AF172',
      accommodationType: choice(1, 'Hotel'),
      hotelName: 'Riverside Hotel',
      province: area('12'),
      district: area('1201'),
      commune: area('120101'),
      homeNo: '12',
      streetNo: '178',
      lastCity: country('THA', 'Thailand'),
      nextCity: country('VNM', 'Viet Nam'),
      portOfEntry: { key: 'PNH', code: 'PNH', name: 'Phnom Penh International Airport' },
      declarationAnswers: [{ key: 'a', answer: 'no', question: 'Have you been ill in the last 14 days?' }],
      hasSymptoms: false,
      confirmDeclaration: true,
      isConfirmed: true,
    };
  });
