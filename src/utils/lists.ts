/** What was chosen as an audience, by id: groups first, then members, each in the order of choosing. */
export const getAllAudiences = <Group, User>({
  groups = {},
  users = {},
}: {
  groups?: Record<string, Group>;
  users?: Record<string, User>;
} = {}): (Group | User)[] => [...Object.values(groups), ...Object.values(users)];

function counts<Item>(items: readonly Item[]) {
  const counted = new Map<Item, number>();
  for (const item of items) counted.set(item, (counted.get(item) ?? 0) + 1);
  return counted;
}

/** Whether two lists hold other texts or numbers, in whatever order. */
export function isDiffBetweenTwoArrays<Item extends string | number>(
  first: readonly Item[] = [],
  second: readonly Item[] = [],
) {
  const expected = counts(second);
  return first.length !== second.length || [...counts(first)].some(([item, n]) => expected.get(item) !== n);
}

/** Whether two lists of records hold others, going by one of their members. */
export const isDiffBetweenTwoArraysByProperty = <Name extends string>(
  name: Name,
  first: readonly { [Each in Name]: string | number }[] = [],
  second: readonly { [Each in Name]: string | number }[] = [],
) =>
  isDiffBetweenTwoArrays(
    first.map((record) => record[name]),
    second.map((record) => record[name]),
  );

export interface MemberSection<Member extends { id: string } = { id: string }> {
  name: string;
  userCount: number;
  data: Member[];
}

/** The sections without one member, and how many members they still hold: where the next page begins. */
export function removeMemberFromMemberList<Member extends { id: string }>(
  userId: string,
  sections: Record<string, MemberSection<Member> | undefined>,
) {
  const left: Record<string, MemberSection<Member>> = {};
  let offset = 0;
  for (const [key, section] of Object.entries(sections)) {
    if (!section?.data || !section.name || !section.userCount) continue;
    const data = section.data.filter(({ id }) => id !== userId);
    offset += data.length;
    left[key] = {
      ...section,
      data,
      userCount: section.userCount - (data.length < section.data.length ? 1 : 0),
    };
  }
  return { ...left, offset };
}
