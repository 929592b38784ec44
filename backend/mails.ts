// The e-mails that the platform would send. They stand on the page /outbox.
import type { Language } from './world/texts.ts';

export interface Mail {
  id: number;
  to: string;
  kind: string;
  subject: string;
  text: string;
  /** What a test wants from it without reading the text. */
  code?: string;
  link?: string;
  sentAt: string;
}

interface Letter {
  subject: string;
  text: string;
}
type Letters = Record<Language, (value: string) => Letter>;

const code = (en: string, vi: string): Letters => ({
  en: (value) => ({
    subject: `${value} is your code`,
    text: `${en}\n\n${value}\n\nThe code is good for ten minutes. If this wasn’t you, change your password.`,
  }),
  vi: (value) => ({
    subject: `${value} là mã của bạn`,
    text: `${vi}\n\n${value}\n\nMã có hiệu lực trong mười phút. Nếu không phải bạn yêu cầu, hãy đổi mật khẩu.`,
  }),
});

const letters = {
  signIn: code('Use this code to sign in:', 'Dùng mã này để đăng nhập:'),
  resetPassword: code('Use this code to set a new password:', 'Dùng mã này để đặt mật khẩu mới:'),
  twoFactorEmail: code(
    'Use this code to change sign-in by e-mail code:',
    'Dùng mã này để thay đổi xác thực qua email:',
  ),
  twoFactorApp: code(
    'Use this code to turn off your authenticator app:',
    'Dùng mã này để tắt ứng dụng xác thực:',
  ),
  deletion: code('Use this code to delete your account:', 'Dùng mã này để xoá tài khoản của bạn:'),
  confirmEmail: {
    en: (link) => ({
      subject: 'Confirm your e-mail address',
      text: `Welcome to Talvimo! Open this link to confirm your address:\n\n${link}`,
    }),
    vi: (link) => ({
      subject: 'Xác nhận địa chỉ email',
      text: `Chào mừng bạn đến với Talvimo! Mở liên kết này để xác nhận địa chỉ:\n\n${link}`,
    }),
  },
  invitation: {
    en: (link) => ({
      subject: 'You are invited to a community on Talvimo',
      text: `Somebody would like to see you there. Open this link to join:\n\n${link}`,
    }),
    vi: (link) => ({
      subject: 'Bạn được mời vào một cộng đồng trên Talvimo',
      text: `Có người mong gặp bạn ở đó. Mở liên kết này để tham gia:\n\n${link}`,
    }),
  },
} satisfies Record<string, Letters>;
export type MailKind = keyof typeof letters;

interface Post {
  outbox: Mail[];
  settings: { appUrl: string };
  now: () => number;
}

/** Writes a letter about a code or, when `value` begins with a slash, a page of the app. */
export function mail(state: Post, to: string, language: Language, kind: MailKind, value: string) {
  const isLink = value.startsWith('/');
  const link = isLink ? state.settings.appUrl + value : undefined;
  state.outbox.push({
    id: state.outbox.length + 1,
    to,
    kind,
    ...letters[kind][language](link ?? value),
    code: isLink ? undefined : value,
    link,
    sentAt: new Date(state.now()).toISOString(),
  });
}
