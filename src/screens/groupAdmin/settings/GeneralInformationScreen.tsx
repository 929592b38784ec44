import { type ReactElement, useEffect, useEffectEvent, useState } from 'react';
import { View } from 'react-native';

import { Icon } from '../../../baseComponents/Icon/Icon';
import { ButtonV45 } from '../../../baseComponents/v4.5/Button/ButtonV45';
import { Chip } from '../../../baseComponents/v4.5/Chip/Chip';
import { HelperText } from '../../../baseComponents/v4.5/HelperText/HelperText';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { Block } from '../../../components/frame/Block';
import { PullPage } from '../../../components/frame/PullPage';
import { LoadFailed } from '../../../components/List/LoadFailed';
import { CommunityPrivacyDetail, GroupPrivacyDetail } from '../../../config/groupPrivacy';
import { PermissionKey } from '../../../config/permissionKeys';
import { useT } from '../../../locales/i18n';
import type { ScreenProps } from '../../../navigation/routeParams';
import { useCommunitiesStore } from '../../../store/groups/communitiesStore';
import { useCreateCommunity } from '../../../store/groups/createCommunityStore';
import { useGeneralInformation } from '../../../store/groups/generalInformationStore';
import { type Place, reloadPlace } from '../../../store/groups/reloadPlace';
import { useModalStore } from '../../../store/modalStore';
import { useUserIdAuth } from '../../../store/session/authSelectors';
import { own } from '../../../utils/own';
import { useHasPermission, usePlace } from '../../community/place';
import { showLinkNFT } from '../nft/LinkNFT';
import { EditCategory } from './EditCategory';
import { EditDescription } from './EditDescription';
import { EditLanguage } from './EditLanguage';
import { EditName } from './EditName';
import { EditPrivacy } from './EditPrivacy';
import { InfoItem } from './InfoItem';

const edit = (ContentComponent: ReactElement) => () =>
  useModalStore.getState().actions.showModal({ isOpen: true, ContentComponent });

/** What was written, or that nothing was. */
const Value = ({ children }: { children?: string }) => (
  <TextComponentV45.BodyMRegular
    useI18n={!children}
    color={children ? colorTokens.colorTextBodyPrimary : colorTokens.colorTextDisable}
  >
    {children || 'settings:text_not_set'}
  </TextComponentV45.BodyMRegular>
);

/** Why the name of a community stays as it is. Its owner can free it. */
function NameIsPaired({ place }: { place: Place }) {
  const t = useT();
  const userId = useUserIdAuth();
  const isOwner = useCommunitiesStore((state) => own(state.data, place.communityId)?.ownerId === userId);
  const texts = 'communities:link_nft';
  return (
    <HelperText
      type="warning"
      variant="filler"
      className="mt-small py-small"
      textComponent={
        <View style={tw('ml-small flex-1')}>
          <TextComponentV45.BodySMedium color={colorTokens.colorTextBodyWarning}>
            {t(`${texts}:description_community_name_${isOwner ? 'owner' : 'admin'}`)}
          </TextComponentV45.BodySMedium>
          {isOwner && (
            <ButtonV45 hitSlop={12} className="self-start" onPress={() => showLinkNFT(place.communityId)}>
              <TextComponentV45.BodySMedium useI18n color={colorTokens.colorTextLink}>
                communities:link_nft:btn_unlink
              </TextComponentV45.BodySMedium>
            </ButtonV45>
          )}
        </View>
      }
    />
  );
}

function Privacy({ place }: { place: Place }) {
  const t = useT();
  const { privacy = '' } = usePlace(place) ?? {};
  const preview = useGeneralInformation((state) => own(state.previewPrivacy, place.groupId));
  const hasFailed = useGeneralInformation((state) => own(state.failedPreviews, place.groupId) ?? false);
  const looks = place.type === 'community' ? CommunityPrivacyDetail : GroupPrivacyDetail;
  const look = own<{
    title: (typeof GroupPrivacyDetail)['OPEN' | 'CLOSED' | 'PRIVATE' | 'SECRET']['title'];
    icon: string;
  }>(looks, privacy);
  const meaning = preview?.valid?.find(({ name }) => name.toLowerCase() === privacy.toLowerCase());
  return (
    <View style={tw('gap-tiny')}>
      <View style={tw('flex-row items-center gap-small')}>
        {look && <Icon icon={look.icon} size={24} tintColor={colorTokens.colorIconDefault} />}
        <TextComponentV45.BodyMRegular>{look && t(look.title)}</TextComponentV45.BodyMRegular>
      </View>
      {preview || hasFailed ? (
        meaning?.description && (
          <TextComponentV45.BodyMRegular color={colorTokens.colorTextSubtitle}>
            {meaning.description}
          </TextComponentV45.BodyMRegular>
        )
      ) : (
        <Block width="80%" height={20} />
      )}
    </View>
  );
}

function Language({ place, isLoading }: { place: Place; isLoading: boolean }) {
  const chosen = usePlace(place)?.languages?.[0];
  const languages = useGeneralInformation((state) => state.languages);
  if (!chosen) return <Value />;
  if (!languages) return isLoading ? <Block width={96} height={20} /> : null;
  const label = languages.find(({ key }) => key === chosen)?.label;
  return label ? <Value>{label}</Value> : null;
}

function Categories({ place, isLoading }: { place: Place; isLoading: boolean }) {
  const chosen = usePlace(place)?.categories ?? [];
  const categories = useCreateCommunity((state) => state.categories);
  const shown = categories.filter(({ key }) => chosen.includes(key));
  if (chosen.length && !categories.length) return isLoading ? <Block width={96} height={32} /> : null;
  if (!shown.length) return <Value />;
  return (
    <View style={tw('flex-row flex-wrap gap-small')}>
      {shown.map(({ key, label }) => (
        <Chip key={key} size="medium" text={label} closable={false} />
      ))}
    </View>
  );
}

function InfoList({ place, isLoading }: { place: Place; isLoading: boolean }) {
  const mayEdit = useHasPermission(place.groupId, PermissionKey.EDIT_INFO);
  const mayEditPrivacy = useHasPermission(place.groupId, PermissionKey.EDIT_PRIVACY);
  const { name, description, isLinkedNft = false } = usePlace(place) ?? {};
  const isCommunity = place.type === 'community';
  const isPaired = isCommunity && isLinkedNft;
  const editable = (editor: ReactElement) => (mayEdit ? edit(editor) : undefined);
  return (
    <>
      <InfoItem
        title="common:text_name"
        testID="general_info.name"
        onEdit={editable(<EditName place={place} />)}
        isDisabled={isPaired}
      >
        <Value>{name}</Value>
        {isPaired && <NameIsPaired place={place} />}
      </InfoItem>
      <InfoItem
        title="common:text_description"
        testID="general_info.description"
        onEdit={editable(<EditDescription place={place} />)}
      >
        <Value>{description}</Value>
      </InfoItem>
      <InfoItem
        title="common:text_privacy"
        testID="general_info.privacy"
        onEdit={mayEditPrivacy ? edit(<EditPrivacy place={place} />) : undefined}
      >
        <Privacy place={place} />
      </InfoItem>
      {isCommunity && (
        <>
          <InfoItem
            title="common:text_language"
            testID="general_info.language"
            onEdit={editable(<EditLanguage place={place} />)}
          >
            <Language place={place} isLoading={isLoading} />
          </InfoItem>
          <InfoItem
            title="common:text_category"
            testID="general_info.category"
            onEdit={editable(<EditCategory place={place} />)}
          >
            <Categories place={place} isLoading={isLoading} />
          </InfoItem>
        </>
      )}
    </>
  );
}

const Skeleton = () =>
  [96, 128, 112].map((height) => <Block key={height} height={height} borderRadius={8} />);

/** What a community or group says of itself, for those who may change it. */
export function GeneralInformationScreen({ route }: ScreenProps<'general-info'>) {
  const t = useT();
  const { typeGroup: type = 'group', communityId = '', groupId = '' } = route.params;
  const place: Place = { type, communityId, groupId };
  const isKnown = usePlace(place) !== undefined;
  const [isLoading, setLoading] = useState(true);
  const load = () =>
    Promise.all([
      reloadPlace({ type, communityId, groupId }),
      useGeneralInformation.getState().actions.getPreviewPrivacy(groupId),
      ...(type === 'community'
        ? [
            useCreateCommunity.getState().actions.getCommunityConfig(false),
            useGeneralInformation.getState().actions.getCommunityLanguages(),
          ]
        : []),
    ]);
  const begin = useEffectEvent(() => void load().finally(() => setLoading(false)));
  useEffect(() => {
    begin();
    return () => useGeneralInformation.getState().actions.clearPreviewPrivacy(groupId);
  }, [type, communityId, groupId]);
  const retry = () => {
    setLoading(true);
    void load().finally(() => setLoading(false));
  };
  return (
    <PullPage testID="general_information" title={t('settings:title_edit_profile_info')} onRefresh={load}>
      {isKnown ? (
        <InfoList place={place} isLoading={isLoading} />
      ) : isLoading ? (
        <Skeleton />
      ) : (
        <LoadFailed onRetry={retry} />
      )}
    </PullPage>
  );
}
