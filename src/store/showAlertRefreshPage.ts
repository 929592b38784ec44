import { showAlert } from './modalStore';

const delay = 500;

/** For what fails because the page is out of date. Waits until a dialog before it is gone. */
export const showAlertRefreshPage = () =>
  void setTimeout(
    () =>
      showAlert({
        title: 'common:text_sorry_something_went_wrong',
        content: 'common:text_pull_to_refresh',
        confirmLabel: 'common:text_got_it',
        cancelBtn: false,
      }),
    delay,
  );
