import { render, screen } from '@testing-library/react';
import { beforeAll, describe, expect, test } from 'vitest';

import { changeTexts } from '../../locales/i18n';
import { TextComponentV45 } from '../v4.5/Text/TextComponentV45';
import { TextComponent } from './TextComponent';

const css = () => getComputedStyle(screen.getByTestId('text'));

beforeAll(() => changeTexts('en'));

describe.each([
  ['first', TextComponent],
  ['second', TextComponentV45],
])('the text of the %s generation', (_, Text) => {
  test.each([
    ['Hello world', 5, 'Hello...'],
    ['Hello world', 11, 'Hello world'],
    ['Hello world', 0, 'Hello world'],
    ['Hello world', -1, 'Hello world'],
    ['Hi 👍 you', 4, 'Hi ...'],
    ['Hi 👍 you', 5, 'Hi 👍...'],
  ])('"%s" cut at %i is "%s"', (text, maxLength, shown) => {
    render(
      <Text testID="text" maxLength={maxLength}>
        {text}
      </Text>,
    );
    expect(screen.getByTestId('text').textContent).toBe(shown);
  });

  test('cuts what is shown, not its key', () => {
    render(
      <Text testID="text" useI18n maxLength={4}>
        common:text_referral_link
      </Text>,
    );
    expect(screen.getByTestId('text').textContent).toBe('Refe...');
  });

  test('lets the caller change the look', () => {
    render(
      <Text.BodyMRegular testID="text" variant="h3Bold" color="#FF0000" style={{ fontSize: 21 }}>
        A
      </Text.BodyMRegular>,
    );
    expect(css()).toMatchObject({
      fontSize: '21px',
      lineHeight: '26px',
      fontWeight: '700',
      fontFamily: 'Inter',
    });
    expect(css().color).toMatch(/255, ?0, ?0|#ff0000/i);
  });
});
