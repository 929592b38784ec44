import { useState } from 'react';

import { getStoryComponent } from '../../storybook/getStoryComponent';
import type { StoryMeta } from '../../storybook/storyFormat';
import { SelectingAudiences } from './SelectingAudiences';

export default { title: 'more/SelectingAudiences' } satisfies StoryMeta;

const places = ['Bread', 'Hội những người yêu bếp và những người bạn ở Thành phố Hồ Chí Minh', 'Supper Club'];

export const Chosen = getStoryComponent(() => {
  const [list, setList] = useState(places.map((name) => ({ id: name, name })));
  return (
    <SelectingAudiences list={list} onRemoveItem={({ id }) => setList(list.filter((one) => one.id !== id))} />
  );
});
export const None = getStoryComponent(() => <SelectingAudiences />);
