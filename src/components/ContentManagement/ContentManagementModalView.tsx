import { View } from 'react-native';

import type { AttributeQuiz } from '../../api/quizTypes';
import { TouchableFade } from '../../baseComponents/Button/Touchables';
import { NumericBadge } from '../../baseComponents/v4.5/Badge/NumericBadge/NumericBadge';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { tw } from '../../baseComponents/v4.5/tw';
import { type TextKey, useT } from '../../locales/i18n';
import { rootNavigation } from '../../navigation/navigation';
import type { Destination } from '../../navigation/routeParams';
import {
  type ContentManagementItemType,
  useContentManagementStore,
} from '../../store/content/compose/contentManagementStore';
import type { YourContentManagementType } from '../../store/content/yourContentManagementStore';
import { useModalStore } from '../../store/modalStore';
import { showSheet } from '../Content/showSheet';
import { CollapsibleView } from './CollapsibleView';

const rowHeight = 48;

type Entry = { type: ContentManagementItemType; title: TextKey; opens: Destination };
interface Section {
  title: TextKey;
  icon: string;
  entries: Entry[];
  /** Asks for the counts of its entries. */
  count?: 'getTotalContents' | 'getTotalQuizzes';
}

const own = (type: YourContentManagementType): Destination => ({
  name: 'your-content-management',
  params: { type },
});
const hidden = (type: 'COMMENT' | 'MESSAGE'): Destination => ({ name: 'hidden-content', params: { type } });
const quiz = (type: AttributeQuiz): Destination => ({ name: 'your-quiz', params: { type } });

const contentManagementData: Section[] = [
  {
    title: 'menu:title_your_content',
    icon: 'iconFileV45',
    count: 'getTotalContents',
    entries: [
      { type: 'CONTENT_DRAFT', title: 'post:button_draft', opens: own('DRAFT') },
      { type: 'CONTENT_SCHEDULED', title: 'your_content:title_scheduled', opens: own('SCHEDULED') },
      { type: 'CONTENT_PUBLISHED', title: 'your_content:title_published', opens: own('PUBLISHED') },
    ],
  },
  {
    title: 'common:hidden',
    icon: 'iconFlagV45',
    entries: [
      { type: 'HIDDEN_CONTENT', title: 'common:content', opens: own('HIDDEN') },
      { type: 'HIDDEN_COMMENT', title: 'post:button_comment', opens: hidden('COMMENT') },
      { type: 'HIDDEN_MESSAGE', title: 'menu:content_management:message', opens: hidden('MESSAGE') },
    ],
  },
  {
    title: 'quiz:your_quizzes',
    icon: 'iconQuizV45',
    count: 'getTotalQuizzes',
    entries: [
      { type: 'QUIZZES_DRAFT', title: 'post:button_draft', opens: quiz('DRAFT') },
      { type: 'QUIZZES_PUBLISHED', title: 'your_content:title_published', opens: quiz('PUBLISHED') },
    ],
  },
];

function open({ name, params }: Destination) {
  useModalStore.getState().actions.hideModal();
  rootNavigation.navigate(name as 'your-quiz', params as { type: AttributeQuiz });
}

/** The ways to a member's own contents, with how many there are. */
export function ContentManagementModalView() {
  const t = useT();
  const { contentCountsByType, actions } = useContentManagementStore();
  return (
    <View testID="content_management" style={tw('px-large pb-large gap-small')}>
      <TextComponentV45 role="heading" variant="h5SemiBold">
        {t('menu:title_manage_content')}
      </TextComponentV45>
      {contentManagementData.map(({ title, icon, entries, count }) => (
        <CollapsibleView
          key={title}
          title={title}
          icon={icon}
          childrenHeight={rowHeight * entries.length}
          initialState="expand"
          onExpanded={() => count && void actions[count]()}
        >
          {entries.map((entry) => (
            <TouchableFade
              key={entry.type}
              onPress={() => open(entry.opens)}
              style={[tw('flex-row items-center justify-between pr-large'), styles.row]}
            >
              <TextComponentV45 variant="bodyMRegular">{t(entry.title)}</TextComponentV45>
              <NumericBadge
                type="secondary"
                value={contentCountsByType[entry.type]}
                className="self-center"
              />
            </TouchableFade>
          ))}
        </CollapsibleView>
      ))}
    </View>
  );
}

export const showContentManagementModalView = () => showSheet(<ContentManagementModalView />);

const styles = { row: { height: rowHeight, paddingLeft: 48 } };
