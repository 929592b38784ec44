import { useState } from 'react';

import { lazyPart } from '../../baseComponents/lazyPart';
import { useMemberQuestionsStore } from '../../store/groups/memberQuestionsStore';
import { useTermStore } from '../../store/groups/termStore';

const MemberQuestionsModal = lazyPart(
  async () => (await import('../../components/Membership/MemberQuestionsModal')).MemberQuestionsModal,
);
const TermsView = lazyPart(async () => (await import('../../components/Membership/TermsView')).TermsView);

/** What a group or community asks of those who join. Their code comes with the first who does. */
export function JoinLayers() {
  const asks = useMemberQuestionsStore((state) => state.isActive);
  const hasTerms = useTermStore((state) => state.isActiveGroupTerms);
  const [isNeeded, setIsNeeded] = useState(false);
  if ((asks || hasTerms) && !isNeeded) setIsNeeded(true);
  return (
    isNeeded && (
      <>
        <MemberQuestionsModal />
        <TermsView />
      </>
    )
  );
}
