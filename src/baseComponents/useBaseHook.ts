import { i18n, useT } from '../locales/i18n';

/** The texts of the current language; whoever calls it is drawn again when the language changes. */
export const useBaseHook = () => ({ t: useT(), i18n });
