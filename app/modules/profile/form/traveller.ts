import { logFailure } from '@/platform/logFailure';
import type { FormValues } from '@/shared/domain/forms/formValues';
import type { StepForm } from '@/app/modules/form';
import { getDefaultPassportType } from '@/storage/defaultPassportType';
import { getBackend } from '@/services/backend';
import { getEdition } from '@/shared/edition';
import { onSaveProfile } from '@/services/records/profiles';
import { isAtCounter } from '@/services/session/counter';
import type { Profile } from '@/shared/domain/records/traveller';
import type { MrzData } from '@/shared/routeParameters/travellers';
import { withoutNulls } from '@/shared/utilities/fields';
import { initialStateCreateProfile, isOtherPassport, mapMrz } from './profileState';
import { findCountry, findLocalProfile, findProfileOfPassport } from './travellerRecords';

const logged = (error: unknown) => logFailure('The traveller could not be looked up', error);

/**
 * The traveller behind an open form: the stored profile that a save updates, and the answers of the server that are still on their way. Each form has
 * only one such object, so it makes only one profile.
 */
export function createTraveller() {
  let stored: Profile | null = null;
  let answers: Promise<unknown> = Promise.resolve();
  let lastScan: MrzData | undefined;

  const keep = (profile: Profile): FormValues => {
    stored = profile.isDeleted ? null : profile;
    return initialStateCreateProfile(profile);
  };

  /** Some old profiles don't name the kind of passport. Then the form starts with the usual kind. */
  async function initState(profile: Profile): Promise<FormValues> {
    const values = keep(profile);
    return { ...values, passportType: values.passportType ?? (await getDefaultPassportType().catch(() => null)) };
  }

  async function fetchProfile(key: string): Promise<FormValues> {
    const profile = await (await getBackend()).fetchProfileByKey(key);
    if (!profile) throw new Error('There is no such profile');
    return initState(profile);
  }

  async function settle({ profile_key }: FormValues): Promise<Profile> {
    // A form that came back with its draft knows only the key of its profile.
    const known = stored ?? (profile_key ? await findLocalProfile(profile_key) : undefined);
    stored = known && !known.isDeleted ? known : { key: profile_key || (await getBackend()).createId() };
    return stored;
  }

  async function lookUp(scan: MrzData, fill: (answer: FormValues) => void) {
    const [country, passportType] = await Promise.all([findCountry(scan.nationalityCountryCode), getDefaultPassportType()]);
    if (scan !== lastScan) return;
    fill(mapMrz(scan, country, passportType));
    if (getEdition() === 'mainland' || isAtCounter() || !country?.key) return;
    const profile = await findProfileOfPassport(scan.documentNumber, country.key);
    if (profile && scan === lastScan) fill({ ...withoutNulls(keep(profile)), profile_key: profile.key });
  }

  return {
    /** Resolves when all requests have been answered or have failed. */
    isKnown: () => answers,

    /** Returns the device's copy of the stored profile at once, and fills in the server's copy when it arrives. */
    async open(key: string, fill: (answer: FormValues) => void): Promise<FormValues> {
      const row = await findLocalProfile(key);
      if (!row) return fetchProfile(key);
      answers = fetchProfile(key).then(fill).catch(logged);
      return initState(row);
    },

    /** Takes over the data of a scanned passport. If it belongs to another traveller, the form starts again. */
    scan(scan: MrzData, { store, replace }: Pick<StepForm, 'store' | 'replace'>): void {
      const isOther = isOtherPassport(store.getState().values.passportNumber, scan);
      if (isOther) stored = null;
      lastScan = scan;
      const fill = replace({ ...(isOther && { ...initialStateCreateProfile(), profile_key: null }), ...mapMrz(scan) });
      answers = lookUp(scan, fill).catch(logged);
    },

    /** Empties the form for the next traveller, if this one is stored. */
    next({ restart }: Pick<StepForm, 'restart'>): void {
      if (!stored?.updated_at) return;
      stored = null;
      lastScan = undefined;
      restart();
    },

    /**
     * Decides which profile a save will write, and stores its key in the form's draft. So the next try writes the same profile, even if the save
     * fails or the app ends.
     */
    async name({ store, set }: Pick<StepForm, 'store' | 'set'>): Promise<void> {
      const { values } = store.getState();
      const { key } = await settle(values);
      if (key !== values.profile_key) set('profile_key', key);
    },

    /** Null if the server doesn't have the profile. */
    async save(values: FormValues): Promise<Profile | null> {
      const saved = await onSaveProfile(values, await settle(values));
      if (saved) stored = saved;
      return saved;
    },
  };
}
