/** The keys that the member holds, by community and by group. A community's root group stands among the groups. */
export interface PermissionMapRecord {
  communities?: Record<string, string[]>;
  groups?: Record<string, string[]>;
}
