/** A traveller's account, stored at `e_form_users/<uid>`. */
export interface EFormUser {
  key: string;
  id?: string;
  socialPhotoUrl?: string | null;
  email?: string | null;
  fullName?: string;
  country?: string | null;
  phone?: string | null;
  phoneNumber?: string | null;
  /** The name of this account's configuration document. */
  setting?: string | null;
}

/** An officer's or a counter's account, stored at `users/<uid>`. */
interface SystemUser {
  key: string;
  id?: string;
  fullName?: string;
  username?: string;
  socialPhotoUrl?: string | null;
  setting?: string | null;
  tarkel_baseUrl?: string;
}

export type Account = EFormUser & SystemUser;

/** What the device keeps about the signed-in person. The cloud's script keeps their tokens. */
export interface UserCredential {
  uid: string;
  email: string | null;
  displayName: string | null;
  photoURL: string | null;
  isAnonymous: boolean;
}

/** The remote configuration, with which the operator changes the app. Any field may be missing; a missing switch is off. OPERATING.md explains each field. */
export interface AppConfig {
  is_counter?: boolean;
  inactiveTimer?: number;
  airport_ip?: string[];
  disable_mobile_counter?: boolean;
  disableSubmit?: boolean;

  homeScreenMessage?: boolean;
  termsAndConditions?: string;
  visa_term_conditions?: string;
  website_link?: string;
  eVisaZezodeLink?: string;
  eVisaZezodePrices?: string[];
  hide_logos?: boolean;
  hide_mot_logo?: boolean;
  extra_logos?: string[];
  disable_hotline?: boolean;
  hotline_key?: string;
  disable_emergency_call?: boolean;
  is_reload_webview?: boolean;

  disable_visa_online?: boolean;
  disable_group_submission?: boolean;
  disable_edit_arrival?: boolean;
  disable_delete_arrival?: boolean;
  disable_stay_permit_requirement?: boolean;
  disable_e_visa_requirement?: boolean;
  required_full_contact?: boolean;
  passportExpirationMonth?: number;
  expiration_minimum?: number;
  expiration_validation?: boolean;
  hide_travel_mode?: boolean;
  port_of_entry_key?: string;
  province_key?: string;

  hide_voa?: boolean;
  hide_visa_k?: boolean;
  hide_visa_abc?: boolean;
  disable_visa_ab_countries?: string[];
  visa_multi_entries?: string[];
  showVisaPrice?: boolean;

  payment_link?: string;
  check_payment_url?: string;
  disable_check_payment?: boolean;
  disable_transaction_fee?: boolean;
  hide_payment_options?: string[];
  port_allow_payment_cash?: string[];
  country_allow_payment_cash?: string[];
}
