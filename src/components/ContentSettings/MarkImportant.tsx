import { View } from 'react-native';

import type { PostType } from '../../api/contentTypes';
import { DateInput } from '../../baseComponents/Input/DateInput/DateInput';
import { CheckBoxListItemWrapper } from '../../baseComponents/v4.5/CheckBoxListItem/CheckBoxListItemWrapper';
import { Chip } from '../../baseComponents/v4.5/Chip/Chip';
import { HelperText } from '../../baseComponents/v4.5/HelperText/HelperText';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { tw } from '../../baseComponents/v4.5/tw';
import { useLanguage, useT } from '../../locales/i18n';
import { formatUntil } from '../Time/formatTime';
import {
  chooseExpiry,
  expirySuggestions,
  getMaxDateImportant,
  getMinDateImportant,
  getTitleFromType,
  type ImportantState,
  pickExpiry,
  toggleImportant,
} from './importantExpiry';

const titles = {
  POST: 'common:mark_post_as_important',
  ARTICLE: 'common:mark_article_as_important',
  SERIES: 'common:mark_series_as_important',
} satisfies Record<PostType, string>;

interface MarkImportantProps {
  type: PostType;
  value: ImportantState;
  onChange: (value: ImportantState) => void;
}

/** Whether everybody has to read a content, and until when. */
export function MarkImportant({ type, value, onChange }: MarkImportantProps) {
  const t = useT();
  const language = useLanguage();
  const { active, expiresTime, chosen } = value;
  const limits = {
    minDate: getMinDateImportant(),
    maxDate: getMaxDateImportant(),
    minuteInterval: 30,
  } as const;
  return (
    <View style={tw('gap-base')}>
      <CheckBoxListItemWrapper.Switch
        title={titles[type]}
        titleVariant="bodyMMedium"
        useI18n
        switchProps={{
          testID: 'post_settings.important',
          isChecked: active,
          onValueChanged: () => onChange(toggleImportant(value)),
        }}
      />
      {active && (
        <>
          <TextComponentV45 variant="bodyMRegular" useI18n color={colorTokens.colorTextSubtitle}>
            post:create_post.expired_in
          </TextComponentV45>
          <View style={tw('flex-row flex-wrap gap-small')}>
            {expirySuggestions.map((suggestion) => (
              <Chip
                key={suggestion.id}
                size="medium"
                closable={false}
                active={chosen === suggestion.id}
                text={getTitleFromType(t, suggestion.type, suggestion.expiresOn)}
                onPress={() => onChange(chooseExpiry(suggestion))}
              />
            ))}
          </View>
          {chosen === 'custom' && (
            <View style={tw('flex-row gap-large')}>
              {(['date', 'time'] as const).map((part) => (
                <DateInput
                  key={part}
                  mode={part}
                  label={t(part === 'date' ? 'common:text_date' : 'common:text_time')}
                  testID={`post_settings.important.btn_${part}`}
                  value={expiresTime ?? undefined}
                  {...limits}
                  onConfirm={(picked) => onChange(pickExpiry(value, part, picked))}
                  style={tw('flex-1')}
                />
              ))}
            </View>
          )}
          <HelperText
            variant="filler"
            showIcon
            icon="iconImportantFilled"
            textVariant="bodySRegular"
            text={
              expiresTime
                ? t('post:create_post.this_content_will_be_set_as_important_until', {
                    time: formatUntil(expiresTime, language),
                  })
                : t('post:create_post.this_content_will_be_set_as_important_indefinitely')
            }
          />
        </>
      )}
    </View>
  );
}
