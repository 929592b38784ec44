// What the platform tells people about its answers, in both languages.
type Language = 'en' | 'vi';

// oxfmt-ignore
const messages = new Map<string, [en: string, vi: string]>([
  ['app.auth_token.expired', ['Your session has expired.', 'Phiên đăng nhập của bạn đã hết hạn.']],
  ['api.validation_error', ['Please check what you entered.', 'Vui lòng kiểm tra lại thông tin đã nhập.']],
  ['api.forbidden', ['You don’t have permission to do this.', 'Bạn không có quyền thực hiện thao tác này.']],
  ['api.is_under_maintenance', ['We’re doing some maintenance.', 'Hệ thống đang được bảo trì.']],
  ['api.unsupported_version', ['Please update the app.', 'Vui lòng cập nhật ứng dụng.']],
  ['auth.session_time_out', ['You were signed out.', 'Bạn đã bị đăng xuất.']],
  ['auth.user_password_not_correct', ['Email and password don’t match.', 'Email và mật khẩu không khớp.']],
  ['auth.current_password_not_correct', ['Your current password is not correct.', 'Mật khẩu hiện tại không đúng.']],
  ['auth.user_email_not_verified', ['Please confirm your email address first.', 'Vui lòng xác nhận địa chỉ email trước.']],
  ['auth.user_deactivated', ['This account was deactivated.', 'Tài khoản này đã bị vô hiệu hoá.']],
  ['auth.user.deletion_scheduled', ['This account is scheduled for deletion.', 'Tài khoản này đã được lên lịch xoá.']],
  ['auth.user_already_confirmed', ['This email address is confirmed already.', 'Địa chỉ email này đã được xác nhận.']],
  ['auth.confirmation_code.mismatch', ['The code is not correct.', 'Mã không đúng.']],
  ['auth.confirmation_code.expired', ['The code has expired. Ask for a new one.', 'Mã đã hết hạn. Hãy yêu cầu mã mới.']],
  ['auth.limit_attempts_exceed', ['Too many attempts. Please try again after 1 hour.', 'Bạn đã thử quá nhiều lần. Vui lòng thử lại sau 1 giờ.']],
  ['auth.email_limit_attempts_exceeded', ['We have sent you several emails already. Please try again after 1 hour.', 'Chúng tôi đã gửi nhiều email cho bạn. Vui lòng thử lại sau 1 giờ.']],
  ['auth.two_factor.required', ['Please enter your security code.', 'Vui lòng nhập mã bảo mật.']],
  ['auth.two_factor.login.code_invalid', ['The code is not correct or has expired.', 'Mã không đúng hoặc đã hết hạn.']],
  ['auth.two_factor.login.attempt_exceeded', ['Too many wrong codes. Please try again after 1 hour.', 'Bạn đã nhập sai quá nhiều lần. Vui lòng thử lại sau 1 giờ.']],
  ['auth.two_factor.session_invalid', ['This took too long. Please log in again.', 'Phiên đã hết hạn. Vui lòng đăng nhập lại.']],
  ['auth.two_factor.email.resend_exceeded', ['We have sent you several codes already. Please try again after 1 hour.', 'Chúng tôi đã gửi nhiều mã cho bạn. Vui lòng thử lại sau 1 giờ.']],
  ['auth.two_factor.email.setting_code_not_valid', ['The code is not correct.', 'Mã không đúng.']],
  ['auth.two_factor.email.setting_code_expired', ['The code has expired. Ask for a new one.', 'Mã đã hết hạn. Hãy yêu cầu mã mới.']],
  ['auth.two_factor.app.setting_code_not_valid', ['The code is not correct.', 'Mã không đúng.']],
  ['auth.invitation.email_mismatch', ['This invitation was sent to another email address.', 'Lời mời này được gửi đến một địa chỉ email khác.']],
  ['invitation.status.expired', ['This invitation has expired.', 'Lời mời này đã hết hạn.']],
  ['invitation.status.accepted', ['This invitation was accepted already.', 'Lời mời này đã được chấp nhận.']],
  ['invitation.status.declined', ['This invitation was declined already.', 'Lời mời này đã bị từ chối.']],
  ['invitation.status.cancelled', ['This invitation was taken back.', 'Lời mời này đã bị thu hồi.']],
  ['user.get.not_found', ['This account doesn’t exist.', 'Tài khoản này không tồn tại.']],
  ['user.email.existed', ['This email address is used already.', 'Địa chỉ email này đã được sử dụng.']],
  ['user.username.existed', ['This username already exists. Please try another.', 'Tên người dùng này đã tồn tại. Vui lòng thử tên khác.']],
  ['user.existed', ['This email address and username are used already.', 'Email và tên người dùng này đã được sử dụng.']],
  ['user.profile.limit_exceeded', ['You can’t create another profile yet.', 'Bạn chưa thể tạo thêm hồ sơ.']],
  ['user.ekyc.exceed_limit', ['You have no attempts left.', 'Bạn đã hết lượt thử.']],
  ['user.ekyc.id_has_been_verified', ['This document was verified already.', 'Giấy tờ này đã được xác minh.']],
  ['user.ekyc.unreadable', ['We can’t read this picture. Please take another one.', 'Không đọc được ảnh. Vui lòng chụp lại.']],
  ['password.created', ['You have created your password.', 'Bạn đã tạo mật khẩu.']],
  ['password.changed', ['You have changed your password.', 'Bạn đã đổi mật khẩu.']],
  ['user.blocked', ['You won’t see each other any more.', 'Hai bạn sẽ không còn thấy nhau.']],
  ['report.sent', ['Thank you. We’ll look into it.', 'Cảm ơn bạn. Chúng tôi sẽ xem xét.']],
  ['report.existed', ['You have reported this already.', 'Bạn đã báo cáo nội dung này.']],
  ['notification.on', ['You’ll hear of news here.', 'Bạn sẽ nhận thông báo tại đây.']],
  ['notification.off', ['You won’t hear of news here.', 'Bạn sẽ không nhận thông báo tại đây.']],
  ['content.not_found', ['This content is no longer there.', 'Nội dung này không còn nữa.']],
  ['content.saved', ['Saved for later.', 'Đã lưu để xem sau.']],
  ['content.unsaved', ['No longer saved.', 'Đã bỏ lưu.']],
  ['content.deleted', ['The content is deleted.', 'Đã xoá nội dung.']],
  ['content.marked_as_read', ['Marked as read.', 'Đã đánh dấu là đã đọc.']],
  ['content.group_join_required', ['Join one of its groups to read this.', 'Hãy tham gia nhóm để đọc nội dung này.']],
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
