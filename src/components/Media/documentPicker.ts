import { type DocumentOptions, pickDocuments } from '../../platform/documentPicker';
import { withUploadKey } from '../../utils/uploadKey';

const openPicker = async (options?: DocumentOptions) => (await pickDocuments(options)).map(withUploadKey);

/** Documents of the device, ready for the uploader. Each call rejects when the member cancels. */
export const documentPicker = {
  openPicker,
  openPickerSingle: async (options?: DocumentOptions) =>
    (await openPicker({ ...options, multiple: false }))[0]!,
  openPickerMultiple: (options?: DocumentOptions) => openPicker({ ...options, multiple: true }),
};

/** The types of files that a post may carry. Written as here: upper case is another type. */
export const supportedTypes = [
  'ods',
  'odt',
  'htm',
  'html',
  'doc',
  'docx',
  'pdf',
  'txt',
  'xls',
  'xlsx',
  'ppt',
  'pptx',
  'zip',
  'csv',
];
