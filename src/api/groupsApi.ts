/*
 * Sends what `groupsApiConfig` describes: `callsOf` turns the table into functions that return
 * promises, and some of them are then wrapped so that they reject before a request is made when a
 * leading argument is falsy. The wrapped versions must stand after `...calls`, or the plain ones
 * would replace them.
 */
import { callsOf } from './endpoints';
import { groupsApiConfig } from './groupsApiConfig';

const calls = callsOf(groupsApiConfig);

/** Refuses to send while one of the first arguments is missing. */
const needs = <Values extends unknown[], Result>(
  call: (...values: Values) => Promise<Result>,
  count: number,
  message: string,
) => {
  // Reads `count` places instead of slicing `values`, since a call with too few arguments would
  // give a short slice that passes. With `count` 2 and one id, the places are `[id, undefined]`,
  // so it rejects. Empty strings, 0 and false are refused too.
  return (...values: Values) =>
    Array.from({ length: count }, (_, place) => values[place]).every(Boolean)
      ? call(...values)
      : Promise.reject(new Error(message));
};

/** All requests to the group service. */
export const groupsApi = {
  ...calls,
  getCommunityStructureMoveTargets: needs(
    calls.getCommunityStructureMoveTargets,
    2,
    'getCommunityStructureMoveTargets invalid params',
  ),
  putGroupStructureCollapseStatus: needs(
    calls.putGroupStructureCollapseStatus,
    2,
    'putGroupStructureCollapseStatus invalid params',
  ),
  createGeneralScheme: needs(calls.createGeneralScheme, 2, 'createGeneralScheme invalid data'),
  getGeneralScheme: needs(calls.getGeneralScheme, 1, 'getGeneralScheme invalid communityId'),
  updateGeneralScheme: needs(calls.updateGeneralScheme, 2, 'updateGeneralScheme invalid data'),
  deleteGeneralScheme: needs(calls.deleteGeneralScheme, 1, 'deleteGeneralScheme invalid communityId'),
  getSchemes: needs(calls.getSchemes, 1, 'getSchemes invalid communityId'),
  getGroupScheme: needs(calls.getGroupScheme, 2, 'getGroupScheme invalid communityId or schemeId'),
  updateGroupScheme: needs(calls.updateGroupScheme, 3, 'updateGroupScheme invalid inputs'),
  assignSchemesToGroups: ({ communityId, data }: { communityId?: string; data?: unknown } = {}) =>
    calls.assignSchemesToGroups(communityId ?? '', data),
};
