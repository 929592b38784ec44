import { View } from 'react-native';

import { showAlert } from '../../store/modalStore';
import type { AlertOptions } from '../../store/modalTypes';
import { getStoryComponent } from '../../storybook/getStoryComponent';
import type { StoryMeta } from '../../storybook/storyFormat';
import { Button } from '../Button/Button';
import { Icon } from '../Icon/Icon';
import { tw } from '../v4.5/tw';

export default { title: 'more/AlertModal' } satisfies StoryMeta;

const short = {
  title: 'common:label_discard_changes',
  content: 'common:text_discard_warning',
  cancelBtn: true,
};
const long =
  'Khi bạn xóa bình luận này, mọi câu trả lời của nó cũng sẽ bị xóa và không ai trong cộng đồng khôi phục được. ';

const alerts: Record<string, AlertOptions> = {
  question: { ...short, confirmLabel: 'common:btn_continue_editing' },
  notice: { title: long, content: long.repeat(20) },
  field: { ...short, input: true, inputProps: { placeholder: 'Text' } },
  'not dismissible': { ...short, isDismissible: false },
  'without a title': { content: long },
};

const Alerts = ({ useV45 }: { useV45: boolean }) => (
  <View style={tw('gap-small')}>
    {Object.entries(alerts).map(([name, options]) => (
      <Button.Primary key={name} type="ghost" onPress={() => showAlert({ ...options, useV45 })}>
        {`${name}${useV45 ? ' v4.5' : ''}`}
      </Button.Primary>
    ))}
  </View>
);

export const FirstGeneration = getStoryComponent(() => <Alerts useV45={false} />);
export const SecondGeneration = getStoryComponent(() => (
  <View style={tw('gap-small')}>
    <Alerts useV45 />
    <Button.Danger
      type="ghost"
      onPress={() =>
        showAlert({
          ...short,
          useV45: true,
          HeaderImageComponent: <Icon icon="iconDelete" size={64} style={tw('self-center mb-base')} />,
          confirmBtnProps: { variant: 'destructive', type: 'ghost' },
        })
      }
    >
      deletion v4.5
    </Button.Danger>
  </View>
));
