import { ToastType } from '../../config/toastType';
import { alertOf } from '../../storybook/alertOf';
import { getStoryComponent } from '../../storybook/getStoryComponent';
import { select, type StoryMeta, withArgs } from '../../storybook/storyFormat';
import { BaseToast, type BaseToastProps } from './BaseToast';

export default {
  title: 'base/BaseToast',
  component: BaseToast,
  argTypes: { type: select(ToastType.SUCCESS, ToastType.NEUTRAL, ToastType.ERROR) },
} satisfies StoryMeta;

/** In the app it stands a little off the edges of the screen. */
const InPlace = (props: BaseToastProps) => <BaseToast {...props} style={{ left: 0, right: 0 }} />;

export const ToastNoIcon = withArgs(getStoryComponent(InPlace), {
  type: ToastType.SUCCESS,
  content: 'Internet connection was restored',
});
export const ToastWithIcon = withArgs(ToastNoIcon, { icon: 'WifiSolid' });
export const ToastWithButton = withArgs(ToastWithIcon, {
  buttonText: 'Undo',
  onButtonPress: alertOf('press'),
});
