import { useState } from 'react';

import { lazyPart } from '../../baseComponents/lazyPart';
import { useMemberQuestionsStore } from '../../store/groups/memberQuestionsStore';
import { useTermStore } from '../../store/groups/termStore';

const MemberQuestionsModal = lazyPart(
  async () => (await import('../../components/Membership/MemberQuestionsModal')).MemberQuestionsModal,
);
const TermsView = lazyPart(async () => (await import('../../components/Membership/TermsView')).TermsView);

/** The questions and terms of a group or community for those who join. Their code comes when first needed. */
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
