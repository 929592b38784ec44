import { useEffect } from 'react';
import { View } from 'react-native';

import { HeaderV45 } from '../../../baseComponents/v4.5/Header/HeaderV45';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { Block } from '../../../components/frame/Block';
import { PageScroll } from '../../../components/frame/PageScroll';
import { LoadFailed } from '../../../components/List/LoadFailed';
import { rootNavigation } from '../../../navigation/navigation';
import { AccordionPrivacyCenter } from './AccordionPrivacyCenter';
import {
  DIRECT_MESSAGE_PRIVACY_ITEMS,
  INVITATION_PRIVACY_ITEMS,
  PERSONAL_INFORMATION_VISIBILITY_ITEMS,
  usePersonalPrivacy,
} from './personalPrivacy';

const sections = [0, 1, 2];
const Shape = () => (
  <View aria-busy style={[tw('justify-center gap-small px-large'), { height: 70 }]}>
    <Block width="50%" height={16} />
    <Block width="80%" />
  </View>
);

function Choices() {
  const { invitationPrivacy, visibilityPrivacy, directMessagePrivacy, actions } = usePersonalPrivacy();
  return (
    <>
      <AccordionPrivacyCenter
        testID="privacy_center.invitation"
        title="settings:privacy_center:invitation_privacy:title"
        subTitle="settings:privacy_center:invitation_privacy:screen_description"
        currentType={invitationPrivacy}
        listAccordion={INVITATION_PRIVACY_ITEMS}
        onPressItem={({ type }) => void actions.editInvitationPrivacy(type)}
        bottomTitle="settings:privacy_center:invitation_privacy:view_all_inviations"
        onPressBottomButton={() => rootNavigation.navigate('user-invitatiions')}
      />
      <AccordionPrivacyCenter
        testID="privacy_center.visibility"
        title="settings:privacy_center:personal_information_visibility:title"
        subTitle="settings:privacy_center:personal_information_visibility:description"
        currentType={visibilityPrivacy}
        listAccordion={PERSONAL_INFORMATION_VISIBILITY_ITEMS}
        onPressItem={({ type }) => void actions.editPersonalInfoVisibility(type)}
      />
      <AccordionPrivacyCenter
        testID="privacy_center.direct_message"
        title="settings:privacy_center:direct_message:title"
        subTitle="settings:privacy_center:direct_message:screen_description"
        currentType={directMessagePrivacy}
        listAccordion={DIRECT_MESSAGE_PRIVACY_ITEMS}
        onPressItem={({ type }) => void actions.editDirectMessagePrivacy(type)}
      />
    </>
  );
}

/** Who may invite members, see their details and write to them. */
export function PrivacyCenterScreen() {
  const isKnown = usePersonalPrivacy((state) => state.isKnown);
  const hasFailed = usePersonalPrivacy((state) => state.hasFailed);
  const { getPersonalPrivacySettings } = usePersonalPrivacy((state) => state.actions);
  useEffect(() => void getPersonalPrivacySettings(), [getPersonalPrivacySettings]);
  return (
    <View testID="privacy_center" style={tw('flex-1 bg-colorBackgroundPrimary')}>
      <HeaderV45
        disableInsetTop={false}
        useI18n
        headerTitle={{ title: { text: 'settings:privacy_center:screen_title' } }}
      />
      <PageScroll showsVerticalScrollIndicator={false} contentContainerStyle={tw('py-large gap-small')}>
        <TextComponentV45.BodyMRegular useI18n color={colorTokens.colorTextSubtitle} className="px-large">
          settings:privacy_center:screen_description
        </TextComponentV45.BodyMRegular>
        {isKnown && <Choices />}
        {!isKnown && !hasFailed && sections.map((section) => <Shape key={section} />)}
        {hasFailed && <LoadFailed onRetry={() => void getPersonalPrivacySettings()} />}
      </PageScroll>
    </View>
  );
}
