import type { ReactNode } from 'react';
import { Text } from 'react-native';

import { t } from '../../locales/i18n';
import { openUrl } from '../../platform/openUrl';
import { showAlert } from '../../store/modalStore';
import { normalizeProtocol, withScheme } from '../../utils/links';
import { preventDoubleTap } from '../../utils/preventDoubleTap';
import { textStyles } from './styles';

const open = preventDoubleTap((href: string) => {
  const url = normalizeProtocol(href);
  if (!url) return;
  void openUrl(withScheme(url), () => {
    showAlert({ title: 'Error', content: 'Unable to open the link.', confirmLabel: t('common:btn_confirm') });
  });
});

export const MarkdownLink = ({ href, children }: { href: string; children: ReactNode }) => (
  <Text role="link" style={textStyles.link} onPress={() => open(href)}>
    {children}
  </Text>
);
