import { ScrollView, View } from 'react-native';

import { Image } from '../../baseComponents/Image/Image';
import { imageRegistry } from '../../baseComponents/images';
import { LoadingIndicator } from '../../baseComponents/Spinner/LoadingIndicator';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { tw } from '../../baseComponents/v4.5/tw';
import { kindWord } from '../../locales/fillIn';
import { useLanguage, useT } from '../../locales/i18n';
import { own } from '../../utils/own';
import { useNotiReportDetail } from './notiReportDetailStore';

const named = {
  post: 'notification:preview_report_content.text_a_post',
  comment: 'notification:preview_report_content.text_a_comment',
  article: 'notification:preview_report_content.text_an_article',
  message: 'notification:preview_report_content.text_a_message',
} as const;

function Unavailable() {
  return (
    <View role="alert" style={tw('items-center gap-large p-extraLarge')}>
      <Image source={imageRegistry.img_empty_data} contentFit="contain" className="size-40" />
      <TextComponentV45.H4SemiBold useI18n className="text-center">
        common:content_unavailable.title
      </TextComponentV45.H4SemiBold>
      <TextComponentV45.BodyMRegular useI18n className="text-center text-colorTextSubtitle">
        common:content_unavailable.content
      </TextComponentV45.BodyMRegular>
    </View>
  );
}

/** Tells a member what was done about a report. */
export function ReportContentBottomSheet() {
  const t = useT();
  const language = useLanguage();
  const { loading, error, totalCommunity, communityName, reportedName, ioReportType } = useNotiReportDetail();
  if (loading) return <LoadingIndicator />;
  if (error) return <Unavailable />;

  const name = own(named, ioReportType);
  const Bold = TextComponentV45.BodyMSemiBold;
  return (
    <ScrollView nestedScrollEnabled contentContainerStyle={tw('p-large gap-large')}>
      <Image
        source={imageRegistry.img_verify_successfully}
        contentFit="contain"
        style={{ width: 120, height: 120, alignSelf: 'center' }}
      />
      <TextComponentV45.H4SemiBold className="text-center">
        {t('notification:preview_report_content:title')}
      </TextComponentV45.H4SemiBold>
      <TextComponentV45.BodyMRegular>
        {t('notification:preview_report_content:body_text_1_1')}
        <Bold>{name ? t(name) : reportedName}</Bold>
        {t('notification:preview_report_content:text_in')}
        <Bold>{totalCommunity || communityName}</Bold>
        {totalCommunity > 0 && t('notification:preview_report_content:body_text_1_2')}
      </TextComponentV45.BodyMRegular>
      <TextComponentV45.BodyMRegular>
        {ioReportType === 'user'
          ? t('notification:preview_report_content:body_text_2_user')
          : t('notification:preview_report_content:body_text_2_content_1') +
            kindWord(ioReportType, language) +
            t('notification:preview_report_content:body_text_2_content_2')}
      </TextComponentV45.BodyMRegular>
      <TextComponentV45.BodyMRegular>
        {t('notification:preview_report_content:body_text_3')}
      </TextComponentV45.BodyMRegular>
      <Bold>{t('notification:preview_report_content:body_text_4')}</Bold>
    </ScrollView>
  );
}
