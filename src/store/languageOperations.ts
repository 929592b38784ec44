import { hasSucceeded, makeHttpRequest } from '../api/request';
import { userApi, userApiConfig } from '../api/userApi';
import { AppConfig } from '../config/appConfig';
import { changeTexts } from '../locales/i18n';
import { appStorage } from './appStorage';

/** As the settings offer them. */
export const languageOptions = [
  { code: 'en', title: 'languages:title_en', icon: 'iconLanguageEn' },
  { code: 'vi', title: 'languages:title_vi', icon: 'iconLanguageVi' },
] as const;

/** For a sign-in, whose token is not stored yet. */
async function getSettingsWithToken(token: string) {
  const request = userApiConfig.getPersonalPrivacySettings();
  const headers = { ...request.headers, Authorization: token };
  const outcome = await makeHttpRequest({ ...request, headers }, true);
  // oxlint-disable-next-line typescript/only-throw-error -- callers read the envelope
  if (!outcome || !hasSucceeded(outcome)) throw outcome;
  return outcome.data;
}

/** The language that the member has chosen, on whatever device. */
export async function getUserLanguageInServer(token?: string) {
  const { data } = await (token ? getSettingsWithToken(token) : userApi.getPersonalPrivacySettings());
  return data?.language || AppConfig.defaultLanguage;
}

export const updateLanguageInServer = (language: string) => userApi.editPersonalInfoSettings({ language });

/** Dates follow the texts: see `start/dates`. */
export async function updateLanguageLocally(language: string) {
  appStorage.setLanguage(language);
  await changeTexts(language);
}
