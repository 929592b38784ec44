/** What joining a group or community changes in the stores that hold them. Each fills its own when it is there. */
export const groupPorts = {
  /** What this device knows of the member's place in a group. */
  joinStatusOf: (_groupId: string): string | number | undefined => undefined,
  communityIdOf: (_groupId: string): string | undefined => undefined,
  setGroupStatus: (_groupId: string, _joinStatus: string | number) => {},
  reloadGroup: (_groupId: string) => {},
  /** `isNew` counts the member in. */
  setCommunityStatus: (_communityId: string, _joinStatus: string | number, _isNew: boolean) => {},
  reloadJoinedCommunities: () => {},
  /** The groups of a community that the member may still join. */
  reloadDiscoverGroups: (_communityId: string) => {},
};
