import { useLanguage } from './i18n';

/** Names of controls that show no word: only screen readers say them. */
const names = {
  clear: ['Clear', 'Xóa'],
  close: ['Close', 'Đóng'],
  back: ['Back', 'Quay lại'],
  search: ['Search', 'Tìm kiếm'],
  menu: ['Menu', 'Menu'],
  commentOptions: ['Comment options', 'Tùy chọn bình luận'],
  more: ['More', 'Xem thêm'],
  details: ['Details', 'Chi tiết'],
  online: ['Online', 'Đang hoạt động'],
  loading: ['Loading', 'Đang tải'],
  steps: ['Steps', 'Các bước'],
  pin: ['Pin', 'Ghim'],
  unpin: ['Unpin', 'Bỏ ghim'],
  cover: ['Cover', 'Ảnh bìa'],
  changeCover: ['Change cover', 'Đổi ảnh bìa'],
  changeAvatar: ['Change avatar', 'Đổi ảnh đại diện'],
  moveUp: ['Move up', 'Chuyển lên'],
  moveDown: ['Move down', 'Chuyển xuống'],
  dragToClose: ['Drag down to close', 'Kéo xuống để đóng'],
  play: ['Play', 'Phát'],
  pause: ['Pause', 'Tạm dừng'],
  emoji: ['Emoji', 'Biểu tượng cảm xúc'],
  gif: ['GIF', 'GIF'],
  image: ['Picture', 'Hình ảnh'],
  video: ['Video', 'Video'],
  comment: ['Comment', 'Bình luận'],
  showPassword: ['Show password', 'Hiện mật khẩu'],
  rightAnswer: ['Right answer', 'Đáp án đúng'],
  ownAnswer: ['Your answer', 'Câu trả lời của bạn'],
  switchProfile: ['Switch profile', 'Chuyển hồ sơ'],
  hidePassword: ['Hide password', 'Ẩn mật khẩu'],
  showAmounts: ['Show amounts', 'Hiện số tiền'],
  hideAmounts: ['Hide amounts', 'Ẩn số tiền'],
  copyAddress: ['Copy address', 'Sao chép địa chỉ'],
  luckyWheel: ['Lucky wheel', 'Vòng quay may mắn'],
  openTransaction: ['Open the transaction', 'Mở giao dịch'],
} as const;

export function useSpoken() {
  const place = useLanguage() === 'vi' ? 1 : 0;
  return (name: keyof typeof names) => names[name][place];
}
