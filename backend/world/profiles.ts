// What profiles tell of people, and who has proved their names with tokens.
import type { State, Work } from '../state.ts';
import { people, type SeededAccount } from './people.ts';
import { type Random, random } from './random.ts';
import type { Language } from './texts.ts';

const owner = { isVerified: true, hasWallet: true };
export const ownerAccounts: SeededAccount[] = [
  {
    email: 'uma@example.com',
    purpose:
      'Owns the NFTs of her name and username and has paired neither, owns 66 others, and can redeem a week’s tokens. Leads “Castell Garden”, with 2,000 members',
    names: ['Uma Castell'],
    member: owner,
  },
  {
    email: 'vera@example.com',
    purpose:
      'Has paired the NFTs of her name and username with her profile, and can confirm how her vouchers are redeemed. Leads “Paper Moon Stage”, whose name is paired',
    names: ['Vera Lund'],
    member: owner,
  },
  {
    email: 'wes@example.com',
    purpose:
      'Could pair NFTs with his profile, but owns none; has 120 tokens, too few to send any. Leads “Tin Whistles”',
    names: ['Wes Adair'],
    member: owner,
  },
];

const women =
  /^(Ann|Grace|Hannah|Priya|Ella|Ruth|Nadia|Clara|Maya|Ivy|Zoe|Amara|Joan|Olga|Rosa|Uma|Vera) |Thị|Thu |Ngọc Mai|Thanh Trúc|Khánh Linh|Bảo Ngọc|Phương Thảo|Mỹ Duyên/;
const cities = ['Hồ Chí Minh', 'Hà Nội', 'Đà Nẵng', 'Cần Thơ', 'Huế'];

// oxfmt-ignore
const jobs: Record<Language, { companies: string[]; positions: string[]; descriptions: string[] }> = {
  en: {
    companies: ['Harbour Street Bakery', 'Northwind Architects', 'Little Fern Nursery', 'Mill Lane Books', 'Tideline Studio', 'City Library'],
    positions: ['Baker', 'Project manager', 'Teacher', 'Bookseller', 'Product designer', 'Librarian'],
    descriptions: ['A small team, a lot of coffee.', 'Mornings with customers, afternoons with plans.', ''],
  },
  vi: {
    companies: ['Tiệm bánh Lê Lợi', 'Trường Mầm non Hoa Sen', 'Nhà sách Góc Phố', 'Xưởng thiết kế Mây', 'Bếp Nhà Mình', 'Thư viện Thành phố'],
    positions: ['Thợ làm bánh', 'Giáo viên', 'Quản lý dự án', 'Nhà thiết kế', 'Bếp trưởng', 'Thủ thư'],
    descriptions: ['Nhóm nhỏ, cà phê nhiều.', 'Sáng gặp khách, chiều lên kế hoạch.', ''],
  },
};

const yearStart = (year: number, month: number) => new Date(Date.UTC(year, month)).toISOString();

/** The present place first, then those before it. */
function workOf(r: Random, locale: Language, thisYear: number): Work[] {
  const { companies, positions, descriptions } = jobs[locale];
  let year = thisYear - 1 - r.int(3);
  return r.some(companies, r.int(4)).map((company, place) => {
    const end = year;
    year -= 1 + r.int(4);
    return {
      id: r.uuid(),
      company,
      titlePosition: r.pick(positions),
      location: r.pick(cities),
      description: r.pick(descriptions),
      currentlyWorkHere: place === 0,
      startDate: yearStart(year, r.int(12)),
      endDate: place === 0 ? null : yearStart(end, 11),
    };
  });
}

/** Adds them to a world that is there already, so that nothing in it changes. */
export function fillProfiles(
  state: Pick<State, 'accounts' | 'members' | 'work' | 'linkedNfts'>,
  now: number,
) {
  const r = random(20_261_226);
  const { password } = state.accounts.values().next().value!;
  const added = people(r, now, ownerAccounts, 0, password);
  for (const [id, account] of added.accounts) state.accounts.set(id, account);
  for (const [id, member] of added.members) state.members.set(id, member);
  const [, vera] = [...added.members.keys()] as [string, string];
  state.linkedNfts.set(vera, new Set(['ounft', 'opnft']));

  const thisYear = new Date(now).getUTCFullYear();
  for (const member of state.members.values()) {
    const { id, fullname, locale, needOnboarding, primaryId } = member;
    if (needOnboarding || primaryId) continue;
    const day = new Date(Date.UTC(thisYear - 20 - r.int(40), r.int(12), 1 + r.int(28)));
    Object.assign(member, {
      gender: women.test(fullname) ? 'FEMALE' : 'MALE',
      birthday: day.toISOString().slice(0, 10),
      relationshipStatus: r.pick(['SINGLE', 'IN_A_RELATIONSHIP', 'ENGAGED', 'MARRIED']),
      city: r.pick(cities),
      phone: r.chance(0.3) ? `9${10_000_000 + r.int(89_999_999)}` : undefined,
    });
    if (member.phone) member.countryCode = '+84';
    const work = workOf(r, locale, thisYear);
    if (work.length) state.work.set(id, work);
  }
}
