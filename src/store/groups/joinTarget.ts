import type { ITypeGroup } from '../../navigation/routeNames';

/** The group or community that a member asks to join. */
export interface JoinTarget {
  type: ITypeGroup | '';
  /** Of the group, or of the community. */
  groupId: string;
  /** Holds the questions and terms: the group itself, or the community's root group. */
  rootGroupId: string;
  name: string;
  icon: string;
  privacy: string;
  userCount: number;
  /** Of the button that was pressed, for the statistics. */
  location: string;
}

export interface MembershipAnswerRecord {
  questionId: string;
  answer: string | null;
}

export const noTarget: JoinTarget = {
  type: '',
  groupId: '',
  rootGroupId: '',
  name: '',
  icon: '',
  privacy: '',
  userCount: 0,
  location: '',
};

/** What a join button hands over. */
export type JoinTargetInfo = Pick<JoinTarget, 'type' | 'groupId' | 'rootGroupId'> & {
  isActive: boolean;
} & { [Field in 'name' | 'icon' | 'privacy' | 'userCount' | 'location']?: JoinTarget[Field] | null };

/** Empty members take their first values, so that nothing of an earlier target stays. */
export const targetOf = (info: JoinTargetInfo): JoinTarget => ({
  type: info.type,
  groupId: info.groupId,
  rootGroupId: info.rootGroupId,
  name: info.name || '',
  icon: info.icon || '',
  privacy: info.privacy || '',
  userCount: info.userCount || 0,
  location: info.location || '',
});
