import { endMemberSession } from '../../api/memberSession';
import { storesOfMember } from '../ofMember';
import { resetOrder } from './resetOrder';

/** Empties every store that holds a member's data. One that fails doesn't keep the others from it. */
export function resetAllStores() {
  endMemberSession(); // first: nothing that is still on its way may write into what is empty again
  for (const name of new Set<string>([...resetOrder, ...storesOfMember.keys()])) {
    try {
      storesOfMember.get(name)?.getState().reset();
    } catch (error) {
      if (__DEV__) console.warn(`${name} could not be reset`, error);
    }
  }
}
