// What the platform tells people about its answers, in both languages.
type Language = 'en' | 'vi';

const messages = new Map<string, [en: string, vi: string]>([
  ['app.auth_token.expired', ['Your session has expired.', 'Phiên đăng nhập của bạn đã hết hạn.']],
  ['api.validation_error', ['Please check what you entered.', 'Vui lòng kiểm tra lại thông tin đã nhập.']],
  ['api.forbidden', ['You don’t have permission to do this.', 'Bạn không có quyền thực hiện thao tác này.']],
  ['api.is_under_maintenance', ['We’re doing some maintenance.', 'Hệ thống đang được bảo trì.']],
  ['api.unsupported_version', ['Please update the app.', 'Vui lòng cập nhật ứng dụng.']],
  ['auth.session_time_out', ['You were signed out.', 'Bạn đã bị đăng xuất.']],
  ['auth.user_password_not_correct', ['Email and password don’t match.', 'Email và mật khẩu không khớp.']],
  ['user.get.not_found', ['This account doesn’t exist.', 'Tài khoản này không tồn tại.']],
]);

const otherwise: [string, string] = [
  'Something went wrong. Please try again.',
  'Đã có lỗi xảy ra. Vui lòng thử lại.',
];

/** The text of a code; what is no code is a text already. */
export function messageOf(code: string, language: Language) {
  const [en, vi] = messages.get(code) ?? (/^[a-z_.0-9]+$/.test(code) ? otherwise : [code, code]);
  return language === 'vi' ? vi : en;
}
