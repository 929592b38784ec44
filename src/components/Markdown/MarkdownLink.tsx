import { type ReactNode, use } from 'react';
import { Text } from 'react-native';

import { normalizeProtocol, withScheme } from '../../utils/links';
import { preventDoubleTap } from '../../utils/preventDoubleTap';
import { openLink } from '../browser/openLink';
import { MarkdownContext } from './context';
import { textStyles } from './styles';

const open = preventDoubleTap((href: string) => {
  const url = normalizeProtocol(href);
  if (!url) return;
  openLink(withScheme(url));
});

export function MarkdownLink({ href, children }: { href: string; children: ReactNode }) {
  const { onLinkPress = open } = use(MarkdownContext);
  return (
    <Text role="link" style={textStyles.link} onPress={() => onLinkPress(href)}>
      {children}
    </Text>
  );
}
