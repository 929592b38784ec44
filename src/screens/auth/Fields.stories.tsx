import { useForm } from 'react-hook-form';

import type { AuthFields } from '../../components/auth/formData';
import { getStoryComponent } from '../../storybook/getStoryComponent';
import type { StoryMeta } from '../../storybook/storyFormat';
import { InputLastingUserName } from './InputLastingUserName';

export default { title: 'more/SignUpFields' } satisfies StoryMeta;

export const LastingUserName = getStoryComponent(() => (
  <InputLastingUserName useFormData={useForm<AuthFields>()} />
));
