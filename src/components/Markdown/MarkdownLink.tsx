import type { ReactNode } from 'react';
import { Text } from 'react-native';

import { normalizeProtocol, withScheme } from '../../utils/links';
import { preventDoubleTap } from '../../utils/preventDoubleTap';
import { openLink } from '../browser/openLink';
import { textStyles } from './styles';

const open = preventDoubleTap((href: string) => {
  const url = normalizeProtocol(href);
  if (!url) return;
  openLink(withScheme(url));
});

export const MarkdownLink = ({ href, children }: { href: string; children: ReactNode }) => (
  <Text role="link" style={textStyles.link} onPress={() => open(href)}>
    {children}
  </Text>
);
