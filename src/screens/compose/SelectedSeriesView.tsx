import { View } from 'react-native';

import { AvatarV45 } from '../../baseComponents/v4.5/Avatar/AvatarV45';
import { DividerV45 } from '../../baseComponents/v4.5/Divider/DividerV45';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { tw } from '../../baseComponents/v4.5/tw';
import { useT } from '../../locales/i18n';
import { useCreatePostStore } from '../../store/content/compose/createPostStore';

/** The series that the post will stand in. */
export function SelectedSeriesView() {
  const t = useT();
  const series = useCreatePostStore((state) => state.createPost.series);
  if (!series.length) return null;
  return (
    <View style={tw('px-large pb-small')}>
      <DividerV45 className="my-small" />
      <View style={tw('flex-row items-center')}>
        <TextComponentV45 variant="bodySMedium" className="flex-1">
          {t('this_content_is_in_series', { count: series.length })}
        </TextComponentV45>
        {series.map(
          ({ id, coverMedia }) =>
            // Of a stored post only their titles are known.
            coverMedia?.url && (
              <View key={id} style={{ marginLeft: -4 }}>
                <AvatarV45 source={coverMedia.url} variant="medium" isCircle={false} showBorder />
              </View>
            ),
        )}
      </View>
    </View>
  );
}
