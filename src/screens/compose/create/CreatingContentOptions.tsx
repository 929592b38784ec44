import { View } from 'react-native';

import { DocumentItem } from '../../../baseComponents/v4.5/DocumentItem/DocumentItem';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { showAlertCreateArticleNotSupported } from '../../../components/alerts/showAlertCreateArticleNotSupported';
import { showContentManagementModalView } from '../../../components/ContentManagement/ContentManagementModalView';
import { rootNavigation } from '../../../navigation/navigation';
import { useContentManagementStore } from '../../../store/content/compose/contentManagementStore';
import { showAlert, useModalStore } from '../../../store/modalStore';
import { type CreateFrom, useSwitchActorCreateContent } from './useSwitchActorCreateContent';

export interface CreateContentFrom extends CreateFrom {
  /** Handed to the choice of places. */
  audience?: object;
}

const showDraftsAreFull = () =>
  showAlert({
    useV45: true,
    title: 'your_content:alert_title_content_limited',
    content: 'your_content:alert_description_content_limited',
    cancelBtn: true,
    cancelLabel: 'common:btn_close',
    confirmLabel: 'your_content:alert_confirm_content_limited',
    onConfirm: () => rootNavigation.navigate('your-content-management', { type: 'DRAFT' }),
  });

function Row(props: { label: string; icon: string; tint: string; onPress: () => void }) {
  const { label, icon, tint, onPress } = props;
  return (
    <DocumentItem
      type="childrenItem"
      label={label}
      leftIcon={icon}
      leftIconTintColor={tint}
      onPress={onPress}
      className="px-large"
    />
  );
}
const card = 'bg-colorBackgroundPrimary rounded-lg overflow-hidden mt-small';

/** What one can write, and as whom. */
export function CreatingContentOptions({ audience, communityId, createFromGroupId }: CreateContentFrom) {
  const actor = useSwitchActorCreateContent({ communityId, createFromGroupId });
  const createAsGroupId = actor.isCreateContentAsPersonal ? undefined : createFromGroupId;
  /** The sheet goes first: what it leads to may raise something of its own. */
  const leaving = (act: () => void) => () => {
    useModalStore.getState().actions.hideModal();
    act();
  };
  const writePost = () => {
    const open = () => {
      if (createAsGroupId) return rootNavigation.navigate('create-post', { createAsGroupId });
      const initAudience = audience && { initAudience: audience };
      rootNavigation.openStep('post-select-audience', {
        createFromGroupId,
        isFirstStep: true,
        ...initAudience,
      });
    };
    void useContentManagementStore.getState().actions.validateCreatingContent(open, showDraftsAreFull);
  };
  const writeSeries = () =>
    createAsGroupId
      ? rootNavigation.navigate('create-series', { createAsGroupId })
      : rootNavigation.openStep('series-select-audience', { isFirstStep: true });

  if (actor.showConfirmSwitchActor) return actor.renderConfirmSwitchActor();
  return (
    <View testID="create_content_options" style={tw('px-large pb-large')}>
      {actor.renderCreateAsView(actor.canSwitchActor)}
      <View style={tw(card)}>
        <Row
          label="home:create_content_options:write_post"
          icon="iconEdit"
          tint={colorTokens.colorIconBlueShade}
          onPress={leaving(writePost)}
        />
        <Row
          label="home:create_content_options:write_article"
          icon="iconArticle"
          tint={colorTokens.colorIconSuccess}
          onPress={leaving(showAlertCreateArticleNotSupported)}
        />
        <Row
          label="home:create_content_options:write_series"
          icon="iconSeries"
          tint={colorTokens.colorIconWarning}
          onPress={leaving(writeSeries)}
        />
      </View>
      <View style={tw(card)}>
        <Row
          label="menu:title_manage_content"
          icon="iconFileV45"
          tint={colorTokens.colorIconDefault}
          onPress={showContentManagementModalView}
        />
      </View>
    </View>
  );
}
