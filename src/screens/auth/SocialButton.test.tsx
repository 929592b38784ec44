import { render, screen, waitFor } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';

import { standIn } from '../../../test/standIns';
import type { Refusal } from '../../store/session/actions/sessionTypes';
import { useAuthController } from '../../store/session/authController';
import { SocialButton, type SocialButtonProps } from './SocialButton';

type Answer = 'cancel' | 'fail' | { token: string; fullname?: string };
interface StandIn {
  answer: (provider: string, answer: Answer) => void;
  clear: () => void;
}
const kit = () => standIn<StandIn>('socialSignIn');

const { actions } = useAuthController.getState();
const original = actions.loginWithSocial;
const sent = vi.fn<typeof original>();
const handed = vi.fn<SocialButtonProps['setScreen']>();

beforeEach(() => {
  actions.loginWithSocial = sent.mockReset().mockResolvedValue();
  handed.mockReset();
});
afterEach(() => {
  actions.loginWithSocial = original;
  kit().clear();
});

const press = (props: Partial<SocialButtonProps>, answer: Answer) => {
  kit().answer('Apple', answer);
  render(<SocialButton provider="Apple" setScreen={handed} {...props} />);
  screen.getByRole('button').click();
};

test.each<Answer>(['cancel', 'fail', { token: '' }])('sends nothing after %o', async (answer) => {
  press({}, answer);
  await waitFor(() => expect(screen.getByRole('button').hasAttribute('disabled')).toBe(false));
  expect(sent).not.toHaveBeenCalled();
});

const basicInfo = { email: 'nina@example.com', fullname: '', username: 'nina' };
test.each<[Partial<SocialButtonProps>, object | undefined, object]>([
  [
    { referralCode: 'R', type: 'PERSONAL' },
    { code: 'R', type: 'PERSONAL' },
    { referral: { code: 'R', type: 'PERSONAL' } },
  ],
  [
    { referralCode: 'R', type: 'COMMUNITY' },
    { code: 'R', type: 'COMMUNITY' },
    { referralCode: 'R', referral: { code: 'R', type: 'COMMUNITY' } },
  ],
  [{ referralCode: 'R' }, undefined, { referralCode: 'R' }],
])('with %o it refers as %o, and a newcomer goes on with %o', async (props, referral, more) => {
  press(props, { token: 'fresh', fullname: 'Nina Park' });
  await waitFor(() => expect(sent).toHaveBeenCalledOnce());
  const [{ socialLogin, handleErrorLoginWithSocial }] = sent.mock.calls[0]!;
  expect(socialLogin).toMatchObject({ token: 'fresh', provider: 'Apple', application: 'QAV_GROUP' });
  expect(socialLogin.referral).toEqual(referral);
  handleErrorLoginWithSocial?.({ code: 'auth.oath.basic_info_required', data: basicInfo } as Refusal);
  expect(handed).toHaveBeenCalledExactlyOnceWith({
    token: 'fresh',
    provider: 'Apple',
    application: 'QAV_GROUP',
    basicInfo: { ...basicInfo, fullname: 'Nina Park' }, // what only Apple's first answer told
    ...more,
  });
});
