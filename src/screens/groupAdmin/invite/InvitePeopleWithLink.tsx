import { useState } from 'react';
import { Platform, View } from 'react-native';

import { groupsApi } from '../../../api/groupsApi';
import { sameMember } from '../../../api/memberSession';
import { ButtonV45 } from '../../../baseComponents/v4.5/Button/ButtonV45';
import { HelperText } from '../../../baseComponents/v4.5/HelperText/HelperText';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { ToggleSwitch } from '../../../baseComponents/v4.5/ToggleSwitch/ToggleSwitch';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { getEnv } from '../../../config/env';
import { PREFIX_URL } from '../../../config/linkPrefixes';
import { PermissionKey } from '../../../config/permissionKeys';
import { ToastType } from '../../../config/toastType';
import { useT } from '../../../locales/i18n';
import { rootNavigation } from '../../../navigation/navigation';
import { shareLink } from '../../../platform/share';
import { carryOut } from '../../../store/carryOut';
import { copyAndTell } from '../../../store/copyAndTell';
import { type Place, reloadPlace } from '../../../store/groups/reloadPlace';
import { useModalStore } from '../../../store/modalStore';
import { useHasPermission, usePlace } from '../../community/place';
import { ShareSocial } from './ShareSocial';

/** Milliseconds: the sheet is gone by then. */
const shareDelay = 1000;

/** Closes whatever the link is shown in. */
function close() {
  const { hideModal, hideBottomList } = useModalStore.getState().actions;
  hideModal();
  hideBottomList();
}

function copy(link: string) {
  close();
  const said = { content: 'common:text_link_copied', type: ToastType.SUCCESS };
  void copyAndTell(link, Platform.OS === 'android' ? undefined : said); // Android says it by itself
  const isSame = sameMember();
  setTimeout(() => {
    if (isSame()) shareLink(link);
  }, shareDelay);
}

/** Only who looks after the privacy can open the place. */
function NotOpen({ place }: { place: Place }) {
  const t = useT();
  const { type, communityId, groupId } = place;
  const mayEdit = useHasPermission(groupId, PermissionKey.EDIT_PRIVACY);
  const openSettings = () => {
    close();
    rootNavigation.navigate('general-info', { communityId, groupId, typeGroup: type });
  };
  return (
    <HelperText
      type="warning"
      variant="filler"
      className="py-small"
      textComponent={
        <View style={tw('ml-small flex-1')}>
          <TextComponentV45.BodySMedium color={colorTokens.colorTextBodyWarning}>
            {t(mayEdit ? 'groups:text_change_privacy_to_open' : 'groups:text_to_use_this_feature')}
          </TextComponentV45.BodySMedium>
          {mayEdit && (
            <ButtonV45 hitSlop={12} className="self-start" onPress={openSettings}>
              <TextComponentV45.BodySMedium useI18n color={colorTokens.colorTextLink}>
                groups:text_open_setting
              </TextComponentV45.BodySMedium>
            </ButtonV45>
          )}
        </View>
      }
    />
  );
}

/** A link that invites everybody who follows it, while its place is open and the link switched on. */
export function InvitePeopleWithLink({ place }: { place: Place }) {
  const t = useT();
  const record = usePlace(place);
  const [isSaving, setSaving] = useState(false);
  const isOpen = record?.privacy === 'OPEN';
  const isActive = record?.settings?.isActiveReferralCode ?? false;
  const code = record?.referralCode;
  const isUsable = isOpen && isActive && Boolean(code);
  const link = `${PREFIX_URL}${getEnv('SELF_DOMAIN')}/ref/${code ?? ''}`;
  const change = async (isActiveReferralCode: boolean) => {
    setSaving(true);
    const { modal, bottomList } = useModalStore.getState();
    const settings = { isActiveReferralCode };
    const isDone = await carryOut({
      ask: () => groupsApi.updateGroupJoinSetting({ groupId: place.groupId, settings }),
      take: () => reloadPlace(place),
      fail: () => void reloadPlace(place), // only the answer may be lost
    });
    setSaving(false);
    const now = useModalStore.getState();
    if (!isDone && now.modal === modal && now.bottomList === bottomList) close();
  };
  return (
    <View style={tw('gap-base')}>
      <View style={tw('gap-tiny')}>
        <View style={tw('flex-row items-center justify-between')}>
          <TextComponentV45.H5SemiBold useI18n role="heading">
            groups:text_invite_with_link
          </TextComponentV45.H5SemiBold>
          {isOpen && (
            <ToggleSwitch
              aria-label={t('groups:text_invite_with_link')}
              isChecked={isActive}
              disabled={isSaving}
              onValueChanged={change}
            />
          )}
        </View>
        <TextComponentV45.BodyMRegular useI18n color={colorTokens.colorTextSubtitle}>
          groups:text_invite_with_link_description
        </TextComponentV45.BodyMRegular>
      </View>
      {record && !isOpen && <NotOpen place={place} />}
      <View style={tw('flex-row items-center gap-small')}>
        <View
          style={[
            { height: 40 },
            tw('flex-1 justify-center rounded-base border border-colorBorder px-base'),
            tw(!isUsable && 'bg-colorBackgroundSurface'),
          ]}
        >
          <TextComponentV45.BodyMRegular
            numberOfLines={1}
            color={isUsable ? colorTokens.colorTextBodyPrimary : colorTokens.colorTextDisable}
          >
            {link}
          </TextComponentV45.BodyMRegular>
        </View>
        <ButtonV45.Primary useI18n size="large" disabled={!isUsable} onPress={() => copy(link)}>
          common:btn_copy
        </ButtonV45.Primary>
      </View>
      {isUsable && <ShareSocial place={place} />}
    </View>
  );
}
