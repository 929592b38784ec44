import { createContext } from 'react';

import { AppConfig } from '../config/appConfig';
import { updateLanguageLocally } from './languageOperations';

/** Switches the texts on this device alone: the services keep the language that they know. */
export const changeLanguage = (language: string) => updateLanguageLocally(language).catch(() => undefined); // the old language stays

/** The language in which the screens show, and the way to another one. */
export const AppContext = createContext<{ language: string; changeLanguage: (code: string) => unknown }>({
  language: AppConfig.defaultLanguage,
  changeLanguage: (code) => code,
});
