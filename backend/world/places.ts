// What profiles choose from, and communities too, which know languages by `key` and `label`.
export const languages = [
  ['en', 'English'],
  ['vi', 'Tiếng Việt'],
  ['de', 'Deutsch'],
  ['es', 'Español'],
  ['fr', 'Français'],
  ['id', 'Bahasa Indonesia'],
  ['ja', '日本語'],
  ['ko', '한국어'],
  ['pt', 'Português'],
  ['th', 'ไทย'],
  ['zh', '中文'],
].map(([code, local]) => ({ code, local, name: local, key: code, label: local }));

const codes =
  'VN:84 AU:61 CA:1 DE:49 ES:34 FR:33 GB:44 ID:62 IN:91 JP:81 KH:855 KR:82 LA:856 MY:60 PH:63 SG:65 TH:66 US:1';
/** Named when first asked for: the names of regions take a while to load. */
export function countries() {
  const names = new Intl.DisplayNames('en', { type: 'region' });
  return codes.split(' ').map((entry) => {
    const [region = '', calling = ''] = entry.split(':');
    const flag = String.fromCodePoint(...region.split('').map((letter) => 0x1f1a5 + letter.charCodeAt(0)));
    return { flag, name: names.of(region), code: region, countryCode: `+${calling}` };
  });
}

export const cities = [
  'An Giang, Bà Rịa - Vũng Tàu, Bắc Giang, Bắc Ninh, Bến Tre, Bình Định, Bình Dương, Cà Mau, Cần Thơ, Đà Nẵng',
  'Đắk Lắk, Đồng Nai, Gia Lai, Hà Nội, Hải Phòng, Hồ Chí Minh, Huế, Khánh Hòa, Kiên Giang, Lâm Đồng, Lào Cai',
  'Long An, Nam Định, Nghệ An, Ninh Bình, Phú Yên, Quảng Nam, Quảng Ninh, Thanh Hóa, Tiền Giang, Vĩnh Long',
]
  .join(', ')
  .split(', ')
  .map((name) => ({ name, countryCode: '+84' }));
