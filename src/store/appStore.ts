import { sameMember } from '../api/memberSession';
import { i18n } from '../locales/i18n';
import { getSystemLanguage } from '../platform/systemLanguage';
import { isRefusal } from '../utils/isRefusal';
import { TrackingEvent } from '../utils/tracking/events';
import { trackEvent } from '../utils/tracking/trackEvent';
import { appStorage } from './appStorage';
import { createStore, type Get, putInto, resetStore, type Set } from './createStore';
import { getUserLanguageInServer, updateLanguageInServer, updateLanguageLocally } from './languageOperations';
import { ofMember } from './ofMember';
import { showFailure } from './showFailure';
import { untilAnswered } from './untilAnswered';

const initialState = {
  /** The log of requests lies over the screens. */
  debuggerVisible: false,
  /** A link that waits for somebody to sign in. */
  redirectUrl: '',
  /** The language of the texts, which the services answer in too. */
  appLanguage: 'en',
};

type State = typeof initialState;
interface AppStore extends State {
  actions: ReturnType<typeof appActions>;
  reset: () => void;
}

const appActions = (set: Set<State>, get: Get<State>) => {
  const put = putInto(set);
  /** Choices on their way to the service, and how often one has set out or arrived. */
  const choices = { running: 0, steps: 0 };
  let readings = 0;
  const setAppLanguage = (appLanguage: string) => put({ appLanguage }, 'setAppLanguage');
  /** Requests follow the texts, which show the language that was asked for last. */
  const followTexts = (language: string) => {
    if (i18n.language === language) setAppLanguage(language);
  };
  /** The language that the member has chosen. Until it can be read, the current one stays. */
  const refetchUserLanguage = async (token?: string) => {
    const isSame = sameMember();
    const { steps } = choices;
    const reading = ++readings;
    // The answer may be older than a choice that was made since. A new session has made none.
    const isWanted = () => isSame() && (token !== undefined || (!choices.running && choices.steps === steps));
    const follow = async (language?: string) => {
      if (!language || !isWanted()) return;
      await updateLanguageLocally(language);
      followTexts(language);
    };
    const read = () => getUserLanguageInServer(token);
    const language = await read().catch(() => undefined);
    if (language || token !== undefined) return follow(language);
    // Nobody waits for it any longer.
    void untilAnswered(read, () => isWanted() && reading === readings)
      .then(follow)
      .catch(() => undefined);
  };
  return {
    setDebuggerVisible: (debuggerVisible: boolean) => put({ debuggerVisible }, 'setDebuggerVisible'),
    setRedirectUrl: (redirectUrl: string) => put({ redirectUrl }, 'setRedirectUrl'),
    setAppLanguage,
    /** The device's language, until somebody signs in. */
    initDefaultLanguage: async () => {
      choices.steps++; // the answers on their way are for the member who signs out
      const language = getSystemLanguage();
      try {
        await updateLanguageLocally(language);
        followTexts(language);
      } catch {
        // the texts stay as they are
      }
    },
    refetchUserLanguage,
    /** The texts change at once, and go back when the choice could not be saved. */
    updateUserLanguage: async (language: string, label: string) => {
      const isSame = sameMember();
      let isAnswerLost = false;
      choices.running++;
      choices.steps++;
      try {
        await Promise.all([updateLanguageInServer(language), updateLanguageLocally(language)]);
        trackEvent({ event: TrackingEvent.LANGUAGE_CHANGED, properties: { lang: label } });
        followTexts(language);
      } catch (failure) {
        if (!isSame()) return;
        const isLatest = appStorage.getData('language') === language;
        if (isLatest) await updateLanguageLocally(get().appLanguage).catch(() => undefined);
        showFailure(failure, 'common:text_save_fail');
        isAnswerLost = !isRefusal(failure);
      } finally {
        choices.running--;
        choices.steps++;
      }
      // The service may hold the choice all the same: the texts would turn to it at the next start.
      if (isAnswerLost) await refetchUserLanguage().catch(() => undefined);
    },
  };
};

const appStore = (set: Set<AppStore>, get: Get<AppStore>): AppStore => ({
  ...initialState,
  actions: appActions(set as Set<State>, get),
  /** The texts, and so the language of requests, stay until somebody chooses another one. */
  reset: () => resetStore({ ...initialState, appLanguage: i18n.language }, set),
});

export const useAppStore = ofMember('appStore', createStore(appStore));

/** Calls when requests begin to ask for texts in another language. Returns what ends that. */
export const onServiceLanguage = (act: () => void) =>
  useAppStore.subscribe(({ appLanguage }, before) => {
    if (appLanguage !== before.appLanguage) act();
  });
