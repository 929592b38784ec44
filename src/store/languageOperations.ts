import { sendQuietly } from '../api/request';
import { userApi } from '../api/userApi';
import { userApiConfig } from '../api/userApiConfig';
import { AppConfig } from '../config/appConfig';
import { changeTexts } from '../locales/i18n';
import { appStorage } from './appStorage';

/** As the settings offer them. */
export const languageOptions = [
  { code: 'en', title: 'languages:title_en', icon: 'iconLanguageEn' },
  { code: 'vi', title: 'languages:title_vi', icon: 'iconLanguageVi' },
] as const;

/** The language that the member has chosen, on whatever device. A sign-in brings its token, not stored yet. */
export async function getUserLanguageInServer(token?: string) {
  const { data } = await (token
    ? sendQuietly(userApiConfig.getPersonalPrivacySettings(), token)
    : userApi.getPersonalPrivacySettings());
  return data?.language || AppConfig.defaultLanguage;
}

export const updateLanguageInServer = (language: string) => userApi.editPersonalInfoSettings({ language });

/** Dates follow the texts: see `start/language`. */
export async function updateLanguageLocally(language: string) {
  appStorage.setLanguage(language);
  await changeTexts(language);
}
