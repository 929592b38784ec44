import { t } from '../../locales/i18n';

/** The comment button's label, with the count where there is one. */
export const handleLabelButtonComment = (count?: number) =>
  `${count ? `${count} ` : ''}${t('post:button_comment')}`;
