/* oxlint-disable no-restricted-imports -- the one place that gathers what screens know by these names */
export { BannerImportant as Banner } from '../components/Content/BannerImportant';
export { Emoji } from '../components/Emoji/Emoji';
export { EmojiPicker } from '../components/Emoji/EmojiPicker';
export { VideoPlayer } from '../components/Video/VideoPlayer';
export { Avatar } from './Avatar/Avatar';
export { BaseBottomSheet as BottomSelectionList } from './BottomSheet/BaseBottomSheet';
export { Button } from './Button/Button';
export { Checkbox as CheckBox } from './Checkbox/Checkbox';
export { Radio } from './Radio/Radio';
export { PlaceHolderRemoveContent } from './PlaceHolderRemoveContent/PlaceHolderRemoveContent';
export { ScreenWrapper } from './Screen/ScreenWrapper';
export { Toggle } from './Toggle/Toggle';
