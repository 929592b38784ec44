import { View } from 'react-native';

import { Icon } from '../../Icon/Icon';
import { ButtonV45 } from '../Button/ButtonV45';
import { TextComponentV45 } from '../Text/TextComponentV45';
import { tw } from '../tw';

export interface TagRecord {
  id: string;
  name: string;
}

interface HashtagProps {
  testID?: string;
  label: string;
  /** With a cross at its end. */
  type?: 'default' | 'textButtonClear';
  onPress?: () => void;
  onClose?: () => void;
}

export const Hashtag = ({ testID, label, type = 'default', onPress, onClose }: HashtagProps) => (
  <ButtonV45
    testID={testID}
    hitSlop={8}
    onPress={onPress}
    className={`flex-row items-center self-start rounded-sm border border-colorBorderAvailable py-tiny pl-base ${
      type === 'textButtonClear' ? 'pr-tiny' : 'pr-base'
    }`}
  >
    <TextComponentV45 variant="bodyXSRegular" useI18n>
      {label}
    </TextComponentV45>
    {type === 'textButtonClear' && (
      <Icon
        icon="iconClose"
        size={8}
        onPress={onClose}
        className="ml-small p-small rounded-full bg-neutral-2"
      />
    )}
  </ButtonV45>
);

/** The tags of a content. */
export const TagsView = ({
  data,
  onPressTag,
}: {
  data: TagRecord[];
  onPressTag?: (tag: TagRecord) => void;
}) => (
  <View style={tw('flex-row flex-wrap')}>
    {data.map((tag) => (
      <View key={`tag_${tag.id}`} style={tw('mr-small mt-small')}>
        <Hashtag
          testID={`tag_${tag.id}`}
          label={tag.name.toUpperCase()}
          onPress={onPressTag && (() => onPressTag(tag))}
        />
      </View>
    ))}
  </View>
);
