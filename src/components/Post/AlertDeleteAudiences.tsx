import { useState } from 'react';
import { Pressable, ScrollView, View } from 'react-native';

import { dimension } from '../../baseComponents/dimension';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { tw } from '../../baseComponents/v4.5/tw';
import { useT } from '../../locales/i18n';

const shownAtFirst = 3;

const Row = ({ children }: { children: string }) => (
  <TextComponentV45 variant="h5Medium" numberOfLines={1} color={colorTokens.colorTextSubtitle}>
    {` • ${children}`}
  </TextComponentV45>
);

interface AlertDeleteAudiencesProps {
  data: { id: string; name?: string }[];
  /** A key of the texts. */
  textContent: string;
}

/** Names the groups that keep a post from being deleted. */
export function AlertDeleteAudiences({ data, textContent }: AlertDeleteAudiencesProps) {
  const t = useT();
  const [isExpanded, setExpanded] = useState(false);
  if (!data.length) return null;
  const shown = isExpanded ? data : data.slice(0, shownAtFirst);
  const hidden = data.length - shown.length;
  return (
    <View style={tw('gap-small')}>
      <TextComponentV45 variant="bodyMRegular" useI18n>
        {textContent}
      </TextComponentV45>
      <ScrollView nestedScrollEnabled style={{ maxHeight: dimension.deviceHeight * 0.2 }}>
        {shown.map(({ id, name = '' }) => (
          <Row key={id}>{name}</Row>
        ))}
        {hidden > 0 && (
          <Pressable role="button" hitSlop={8} onPress={() => setExpanded(true)}>
            <Row>{`+${hidden} ${t('post:more_group')}`}</Row>
          </Pressable>
        )}
      </ScrollView>
    </View>
  );
}
