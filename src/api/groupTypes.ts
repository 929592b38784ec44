/** The keys that the member holds, by community and by group. A community's root group stands among the groups. */
export interface PermissionMapRecord {
  communities?: Record<string, string[]>;
  groups?: Record<string, string[]>;
}

export interface SpokenLanguageRecord {
  code: string;
  /** The language's name in that language. */
  local: string;
}

export interface CountryRecord {
  /** An emoji. */
  flag: string;
  name: string;
  /** Before phone numbers, such as "+84". */
  countryCode: string;
}

export interface CityRecord {
  name: string;
  countryCode: string;
}
