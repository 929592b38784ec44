import { useEffect, useState } from 'react';

import { Root } from './Root';
import { connect } from './start/connect';
import { setUpDates } from './start/dates';
import { useAppStore } from './store/appStore';

connect();
setUpDates();

export function App() {
  const [hasTexts, setHasTexts] = useState(false);
  useEffect(() => {
    void useAppStore
      .getState()
      .actions.initDefaultLanguage()
      .then(() => setHasTexts(true));
  }, []);
  return hasTexts ? <Root /> : null;
}
