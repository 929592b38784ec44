import { KeyboardSpacer } from '../../baseComponents/keyboard/KeyboardSpacer';
import { HeaderActionType } from '../../baseComponents/v4.5/Header/headerActions';
import { HeaderV45 } from '../../baseComponents/v4.5/Header/HeaderV45';
import { withCustomShadow } from '../../baseComponents/v4.5/Shadow/withCustomShadow';
import { useYourPins } from '../../store/groups/yourPinsStore';
import { CoverLayer } from './CoverLayer';
import { YourCommunities } from './YourCommunities';
import { ReorderPins } from './YourPins';

const RaisedHeader = withCustomShadow(HeaderV45);

const Header = ({ title, onPressBack }: { title: string; onPressBack: () => void }) => (
  <RaisedHeader
    hasShadow={false}
    disableInsetTop={false}
    useI18n
    headerTitle={{ title: { text: title } }}
    leftAction={[{ type: HeaderActionType.BACK, onPress: onPressBack }]}
  />
);

/** Where communities are pinned and unpinned, and above it where the pins are put in order. */
export function EditYourPins() {
  const isEdit = useYourPins((state) => state.isEdit);
  const isReorder = useYourPins((state) => state.isReorder);
  const { setIsEdit, setIsReorder, resetAllSearchJoinedCommunity } = useYourPins((state) => state.actions);
  const closeEdit = () => {
    setIsEdit(false);
    resetAllSearchJoinedCommunity();
  };
  const closeReorder = () => setIsReorder(false);
  return (
    <>
      <CoverLayer isOpen={isEdit} onClose={closeEdit}>
        <Header title="communities:your_pins.text_edit_your_pins" onPressBack={closeEdit} />
        <YourCommunities isEdit />
        <KeyboardSpacer avoidInsetsBottom />
      </CoverLayer>
      <CoverLayer isOpen={isReorder} onClose={closeReorder}>
        <Header title="communities:your_pins.text_reorder_your_pins" onPressBack={closeReorder} />
        <ReorderPins />
      </CoverLayer>
    </>
  );
}
