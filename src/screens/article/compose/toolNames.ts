import { useLanguage } from '../../../locales/i18n';

/** Names of tools that show no word: only screen readers say them. */
const names = {
  back: ['Back', 'Quay lại'],
  blocks: ['Headings and lists', 'Tiêu đề và danh sách'],
  marks: ['Marks and alignment', 'Kiểu chữ và căn lề'],
  picture: ['Picture', 'Hình ảnh'],
  embed: ['Video', 'Video'],
  gif: ['GIF', 'GIF'],
  link: ['Link', 'Liên kết'],
  unstyled: ['Text', 'Văn bản'],
  h1: ['Heading 1', 'Tiêu đề 1'],
  h2: ['Heading 2', 'Tiêu đề 2'],
  h3: ['Heading 3', 'Tiêu đề 3'],
  ol: ['Numbered list', 'Danh sách đánh số'],
  ul: ['Bulleted list', 'Danh sách'],
  quote: ['Quotation', 'Trích dẫn'],
  bold: ['Bold', 'Đậm'],
  italic: ['Italic', 'Nghiêng'],
  underline: ['Underlined', 'Gạch chân'],
  strikethrough: ['Struck through', 'Gạch ngang'],
  left: ['Align left', 'Căn trái'],
  right: ['Align right', 'Căn phải'],
  center: ['Centre', 'Căn giữa'],
  justify: ['Justify', 'Căn đều'],
  editor: ['Text of the article', 'Nội dung bài viết'],
} as const;
export type ToolName = keyof typeof names;

export function useToolNames() {
  const place = useLanguage() === 'vi' ? 1 : 0;
  return (name: ToolName) => names[name][place];
}
