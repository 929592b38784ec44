import { use } from 'react';
import { Text } from 'react-native';

import { useMentionInputStore } from '../../store/content/mentionInputStore';
import { own } from '../../utils/own';
import { MarkdownContext } from './context';
import { textStyles } from './styles';

/** The name of a mentioned member. Somebody whom the text's record doesn't know can't be opened. */
export function AtMention({ mentionName }: { mentionName: string }) {
  const { mentions, onPressAudience } = use(MarkdownContext);
  const chosen = useMentionInputStore((state) => own(state.tempSelected, mentionName));
  const user = own(mentions, mentionName) ?? chosen;
  const name = user?.fullname || chosen?.data?.fullname || mentionName;
  const style = user?.isDeactivated ? textStyles.deactivated : user ? textStyles.mention : undefined;
  return (
    <Text
      testID="text_mention"
      role={user && onPressAudience ? 'link' : undefined}
      style={style}
      onPress={user && onPressAudience ? () => onPressAudience(user) : undefined}
    >
      {`@${name}`}
    </Text>
  );
}
