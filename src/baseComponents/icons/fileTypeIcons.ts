/** Kinds of files. */
const fileTypeIcons = {
  ic_html: 'vector',
  ic_doc: 'vector',
  ic_pdf: 'vector',
  ic_xls: 'vector',
  ic_ppt: 'vector',
  ic_default: 'vector',
  ic_video: 'vector',
  ic_zip: 'vector',
} as const;

export default fileTypeIcons;
