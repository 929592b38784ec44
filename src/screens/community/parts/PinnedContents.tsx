import { Pressable, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';

import { maxColumnWidth } from '../../../baseComponents/dimension';
import { Image } from '../../../baseComponents/Image/Image';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { openContent } from '../../../components/Content/openContent';
import { RecordHeader } from '../../../components/Content/RecordHeader';
import { trackContentRead } from '../../../components/Content/trackContentRead';
import { Markdown } from '../../../components/Markdown/Markdown';
import { noPins, usePinContent } from '../../../store/content/pinContentStore';
import { postsSelector } from '../../../store/content/postsSelector';
import { usePostsStore } from '../../../store/content/postsStore';
import { own } from '../../../utils/own';
import type { PlaceIds } from '../place';

const cardHeight = 220;

/** The beginning of a content. The whole card opens it, so nothing inside takes a press. */
function PinnedContent({ id, width }: { id: string; width: number }) {
  const data = usePostsStore(postsSelector.getPost(id));
  if (!data || data.deleted || data.reported) return null;
  const { type = 'POST', title, summary, content, media, coverMedia } = data;
  const picture = coverMedia?.url ?? media?.images?.[0]?.url;
  return (
    <View
      style={[
        { width, height: cardHeight, overflow: 'hidden' },
        tw('rounded-base border border-colorBorderDivider bg-colorBackgroundPrimary'),
      ]}
    >
      <View aria-hidden style={[{ pointerEvents: 'none' }, tw('flex-1')]}>
        <RecordHeader data={data} type={type} hasMenu={false} disabled />
        <View style={tw('flex-1 flex-row gap-base px-large pb-large overflow-hidden')}>
          <View style={tw('flex-1 overflow-hidden')}>
            {title && (
              <TextComponentV45.BodyMSemiBold numberOfLines={2}>{title}</TextComponentV45.BodyMSemiBold>
            )}
            {type === 'POST' ? (
              <Markdown value={content} limitMarkdownTypes mentions={data.mentions} />
            ) : (
              <TextComponentV45.BodyMRegular numberOfLines={4} color={colorTokens.colorTextSubtitle}>
                {summary ?? ''}
              </TextComponentV45.BodyMRegular>
            )}
          </View>
          {picture && <Image source={picture} style={{ width: 96, height: 96, borderRadius: 8 }} />}
        </View>
      </View>
      <Pressable
        role="link"
        aria-label={title ?? content?.slice(0, 80)}
        testID="pinned_contents.item"
        onPress={() => {
          openContent({ id, type });
          trackContentRead(type, 'PIN');
        }}
        style={StyleSheet.absoluteFill}
      />
    </View>
  );
}

/** What administrators want everybody to see first. */
export function PinnedContents({ place: { groupId } }: { place: PlaceIds }) {
  const { data } = usePinContent((state) => own(state.groupPinContent, groupId) ?? noPins);
  const { width } = useWindowDimensions();
  if (!data.length) return null;
  return (
    <View testID="pinned_contents" style={tw('gap-base py-large bg-colorBackgroundPrimary')}>
      <TextComponentV45.H5SemiBold useI18n role="heading" className="px-large">
        pin:list_pin_content_title
      </TextComponentV45.H5SemiBold>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={tw('px-large gap-large')}
      >
        {data.map((id) => (
          <PinnedContent key={id} id={id} width={Math.min(width, maxColumnWidth) * 0.8} />
        ))}
      </ScrollView>
    </View>
  );
}
