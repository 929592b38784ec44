import { View } from 'react-native';

import { IconButtonComponent } from '../../baseComponents/v4.5/Button/IconButton/IconButtonComponent';
import { ButtonLink } from '../../baseComponents/v4.5/ButtonLink/ButtonLink';
import { ShadowView } from '../../baseComponents/v4.5/Shadow/ShadowView';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { tw } from '../../baseComponents/v4.5/tw';
import { openInAppBrowser } from '../../components/browser/openInAppBrowser';
import { EditDonation } from '../../components/Content/EditDonation';
import { NoticeCharactersLimitation } from '../../components/Content/NoticeCharactersLimitation';
import { showSheet } from '../../components/Content/showSheet';
import { openContentSettingsModal } from '../../components/ContentSettings/openContentSettingsModal';
import { AppConfig } from '../../config/appConfig';
import { FeatureFlag } from '../../config/featureFlags';
import { PermissionKey } from '../../config/permissionKeys';
import { useT } from '../../locales/i18n';
import { rootNavigation } from '../../navigation/navigation';
import { getTotalFileSize } from '../../store/content/compose/attachments';
import { useCreatePostStore } from '../../store/content/compose/createPostStore';
import { initSettings } from '../../store/content/compose/postInHand';
import { postsSelector } from '../../store/content/postsSelector';
import { usePostsStore } from '../../store/content/postsStore';
import { useShallow } from '../../store/createStore';
import { useFeatureIsOn } from '../../store/featureFlags';
import { useMyPermissionsStore } from '../../store/myPermissionsStore';
import { getChatDomain } from '../../utils/shareLinks';
import { pickFiles, pickPhotos, pickVideo } from './pickMedia';

const hints = '**bold**, *italic*, ~~strike~~, #Heading 1, ##Heading 2, ...';

function ToolbarButton(props: {
  icon: string;
  label: string;
  testID: string;
  shouldHighlight?: boolean;
  onPressIcon?: () => void;
}) {
  const { icon, label, testID, shouldHighlight, onPressIcon } = props;
  return (
    <IconButtonComponent.Quaternary
      type="solid"
      size="large"
      icon={icon}
      testID={testID}
      aria-label={label}
      disabled={!onPressIcon}
      isActive={shouldHighlight}
      onPress={onPressIcon}
    />
  );
}

function LimitNotice() {
  const content = useCreatePostStore((state) => state.createPost.content);
  return <NoticeCharactersLimitation content={content} type="post" />;
}

/** A member's own post may ask for donations, where the platform offers that. */
function DonationButton() {
  const t = useT();
  const id = useCreatePostStore(({ createPost }) => createPost.id ?? '');
  const isOwn = useCreatePostStore(({ createPost }) => createPost.scope === 'MEMBER');
  const isEnabled = usePostsStore(postsSelector.getIsEnableDonation(id));
  const isOffered = useFeatureIsOn(FeatureFlag.DONATION_CONTENT);
  if (!isOwn || !isOffered) return null;
  return (
    <ToolbarButton
      icon="iconDonateOutlined"
      label={t('donation:donate')}
      testID="post_toolbar.donation"
      shouldHighlight={isEnabled}
      onPressIcon={() => showSheet(<EditDonation contentId={id} />)}
    />
  );
}

/** Only for those who may change the settings of their posts in every place that is chosen. */
function SettingsButton() {
  const t = useT();
  const { id, chosenAudiences, count } = useCreatePostStore(
    ({ createPost }) => ({
      id: createPost.isInitDone && createPost.id,
      chosenAudiences: createPost.chosenAudiences,
      count: createPost.count,
    }),
    useShallow,
  );
  const isAllowed = useMyPermissionsStore(
    ({ actions }) =>
      !actions.getAudienceListWithNoPermission(chosenAudiences, PermissionKey.EDIT_OWN_CONTENT_SETTING)
        .length,
  );
  if (!isAllowed || !id) return null;
  const { updateCreatePost } = useCreatePostStore.getState().actions;
  return (
    <ToolbarButton
      icon="iconSettingsV45"
      label={t('post:create_post.content_settings')}
      testID="header.menuIcon.settings"
      shouldHighlight={count > 0}
      onPressIcon={() =>
        openContentSettingsModal(id, 'POST', {
          onSaved: (setting) => updateCreatePost(initSettings(setting)),
        })
      }
    />
  );
}

/** What can be added to the post. It carries one kind of media: pictures, a video or files. */
export function PostToolbar({ disabled }: { disabled: boolean }) {
  const t = useT();
  const hasImages = useCreatePostStore(({ createPost }) => createPost.images.length > 0);
  const hasVideo = useCreatePostStore(({ createPost }) => Boolean(createPost.video));
  const files = useCreatePostStore(({ createPost }) => createPost.files);
  const hasTags = useCreatePostStore(({ createPost }) => createPost.tags.length > 0);
  const hasSeries = useCreatePostStore(({ createPost }) => createPost.series.length > 0);
  const hasText = useCreatePostStore(({ createPost }) => createPost.content !== '');
  const { totalFiles, totalSize } = getTotalFileSize(files);
  const hasFiles = totalFiles > 0;
  const isFull = totalFiles >= AppConfig.maxFiles || totalSize >= AppConfig.totalFileSize;
  return (
    <View>
      <ShadowView variant="navigation">
        <LimitNotice />
        <View testID="post_toolbar" style={tw('flex-row items-center justify-between px-large py-tiny')}>
          <ToolbarButton
            icon="Image"
            label={t('file_type:image')}
            testID="post_toolbar.add_photo"
            shouldHighlight={hasImages}
            onPressIcon={disabled || hasVideo || hasFiles ? undefined : pickPhotos}
          />
          <ToolbarButton
            icon="iconVideoFilled"
            label={t('file_type:video')}
            testID="post_toolbar.add_video"
            onPressIcon={disabled || hasVideo || hasImages || hasFiles ? undefined : pickVideo}
          />
          <ToolbarButton
            icon="Paperclip"
            label={t('file_type:file')}
            testID="post_toolbar.add_file"
            shouldHighlight={hasFiles}
            onPressIcon={disabled || hasVideo || hasImages || isFull ? undefined : pickFiles}
          />
          <ToolbarButton
            icon="Tag"
            label={t('common:text_tags')}
            testID="post_toolbar.tag"
            shouldHighlight={hasTags}
            onPressIcon={disabled ? undefined : () => rootNavigation.openStep('create-post-tags')}
          />
          <ToolbarButton
            icon="RectangleHistory"
            label={t('common:text_series')}
            testID="post_toolbar.series"
            shouldHighlight={hasSeries}
            onPressIcon={disabled ? undefined : () => rootNavigation.openStep('create-post-series')}
          />
          <DonationButton />
          <SettingsButton />
        </View>
      </ShadowView>
      {hasText && (
        <View
          style={[
            // The reach of the link would make the page higher than its window.
            tw('flex-row items-center gap-small border-t border-colorBorderDivider px-large overflow-hidden'),
            { paddingVertical: 6 },
          ]}
        >
          <TextComponentV45
            variant="bodySMedium"
            color={colorTokens.colorTextSubtitle}
            numberOfLines={1}
            className="flex-1"
          >
            {hints}
          </TextComponentV45>
          <ButtonLink
            hierarchy="hyperlink"
            fontWeight="medium"
            content="common:text_help"
            onPress={() => void openInAppBrowser(`${getChatDomain()}help/formatting`)}
          />
        </View>
      )}
    </View>
  );
}
