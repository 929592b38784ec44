import { fireEvent, render, screen } from '@testing-library/react';
import { beforeAll, expect, test, vi } from 'vitest';

import { changeTexts } from '../../locales/i18n';
import { ContentFilter } from './ContentFilter';
import { ContentFilterBuilder } from './ContentFilterBuilder';

beforeAll(() => changeTexts('en'));

const press = (role: string, name: string) => fireEvent.click(screen.getByRole(role, { name }));
const submit = () => vi.fn<(types: string[], properties: string[]) => void>();

test('any number of kinds is applied in the order of pressing, and nothing before', () => {
  const onSubmit = submit();
  render(<ContentFilter selectedContentTypeFilters={['ALL']} onSubmit={onSubmit} />);
  press('checkbox', 'Series');
  press('checkbox', 'Posts');
  expect(onSubmit).not.toHaveBeenCalled();
  press('button', 'Apply');
  press('button', 'Reset');
  press('button', 'Apply');
  expect(onSubmit.mock.calls).toEqual([
    [['SERIES', 'POST'], []],
    [[], []],
  ]);
});

test('of radio buttons one stays chosen', () => {
  const onSubmit = submit();
  render(<ContentFilter type="radio" selectedContentTypeFilters={['POST']} onSubmit={onSubmit} />);
  press('radio', 'Articles');
  press('radio', 'Articles');
  press('button', 'Apply');
  press('button', 'Reset');
  press('button', 'Apply');
  expect(onSubmit.mock.calls.map(([types]) => types)).toEqual([['ARTICLE'], ['ALL']]);
});

test('a filter that was built keeps its options, whatever its builder is told later', () => {
  const [onSubmit, later] = [submit(), submit()];
  const builder = new ContentFilterBuilder()
    .withContentPropertyFiltersDataSource([{ id: 'IMPORTANT_ONLY' }])
    .withMode('contentTypeAndProperties')
    .withSelectedContentTypeFilters(['SERIES'])
    .withOnSubmit(onSubmit);
  const filter = builder.build();
  builder.withType('radio').withSelectedContentTypeFilters([]).withOnSubmit(later);
  render(filter);
  press('checkbox', 'Posts');
  press('checkbox', 'Untitled');
  press('button', 'Apply');
  expect(onSubmit.mock.calls).toEqual([[['SERIES', 'POST'], ['IMPORTANT_ONLY']]]);
  expect(later).not.toHaveBeenCalled();
});
