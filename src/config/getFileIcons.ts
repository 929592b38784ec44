/**
 * Turns a table of icons with their extensions inside out once, at load, so that a lookup is one
 * read: 'PDF' is lowered to 'pdf' and gives 'FilePdf'. Unknown or absent extensions give 'File'.
 */
const icons = new Map(
  Object.entries({
    FileCode: ['html', 'htm'],
    FileWord: ['doc', 'docx', 'odt'],
    FilePdf: ['pdf'],
    FileExcel: ['xls', 'xlsx', 'ods'],
    FilePowerpoint: ['ppt', 'pptx'],
    FileLines: ['txt'],
    FileAudio: ['mp3', 'wav'],
    FileVideo: ['mov', 'mp4'],
    FileZipper: ['zip'],
    FileCsv: ['csv'],
  }).flatMap(([icon, extensions]) => extensions.map((extension) => [extension, icon])),
);

/** The icon for a file's extension, given without its dot. */
export const getFileIcons = (extension?: string) => icons.get(extension?.toLowerCase() ?? '') ?? 'File';
