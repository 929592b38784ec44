import { ContentChosenAudiences } from '../../components/Audience/ContentChosenAudiences';
import { AppConfig } from '../../config/appConfig';
import { useT } from '../../locales/i18n';
import { rootNavigation } from '../../navigation/navigation';
import { useCreatePostStore } from '../../store/content/compose/createPostStore';

/** Where the post in hand goes. */
export function CreatePostChosenAudiences({ disabled }: { disabled?: boolean }) {
  const t = useT();
  const audiences = useCreatePostStore((state) => state.createPost.chosenAudiences);
  const [first] = audiences;
  const count = AppConfig.maxAudiencesSelected;
  return (
    <ContentChosenAudiences
      disabled={disabled}
      firstAudience={first?.name ?? first?.fullname}
      isFirstAudienceHidden={first?.isHidden}
      remainingCount={audiences.length - 1}
      errorMessage={audiences.length > count ? t('common:max_audiences_selected', { count }) : undefined}
      onPress={() => rootNavigation.openStep('post-select-audience')}
    />
  );
}
