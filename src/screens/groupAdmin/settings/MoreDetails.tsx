import { type ReactNode, useState } from 'react';
import { ScrollView, View } from 'react-native';

import { dimension } from '../../../baseComponents/dimension';
import { Icon } from '../../../baseComponents/Icon/Icon';
import { ButtonV45 } from '../../../baseComponents/v4.5/Button/ButtonV45';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';

/** Details that unfold when one wants to know exactly. */
export function MoreDetails({ children }: { children: ReactNode }) {
  const [isExpanded, setExpanded] = useState(false);
  return (
    <View style={tw('gap-small', isExpanded && 'rounded-md bg-colorBackgroundStateActivePurple p-base')}>
      {isExpanded && (
        <ScrollView
          nestedScrollEnabled
          style={{ maxHeight: dimension.heightListInModal }}
          contentContainerStyle={tw('gap-small')}
        >
          {children}
        </ScrollView>
      )}
      <ButtonV45
        testID="more_details"
        aria-expanded={isExpanded}
        hitSlop={12}
        className="flex-row items-center justify-center gap-tiny"
        onPress={() => setExpanded(!isExpanded)}
      >
        <TextComponentV45.BodyMMedium useI18n color={colorTokens.colorTextLink}>
          {isExpanded ? 'common:btn_show_less' : 'common:btn_more_details'}
        </TextComponentV45.BodyMMedium>
        <Icon
          icon={isExpanded ? 'iconChevronUp' : 'iconChevronDown'}
          size={16}
          tintColor={colorTokens.colorIconBlueShade}
        />
      </ButtonV45>
    </View>
  );
}

/** The names of groups, one a line. */
export const GroupNames = ({ groups }: { groups: { id: string; name: string }[] }) => (
  <View role="list">
    {groups.map(({ id, name }) => (
      <TextComponentV45.BodyMMedium key={id} role="listitem" className="ml-small">
        {`• ${name}`}
      </TextComponentV45.BodyMMedium>
    ))}
  </View>
);

/** Numbers below ten are written with two digits. */
export const countPrefix = (count: number) => (count > 0 && count < 10 ? '0' : '');
