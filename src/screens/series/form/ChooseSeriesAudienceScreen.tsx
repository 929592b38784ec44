import { useEffect, useState } from 'react';

import { ChooseAudiences } from '../../../components/Audience/ChooseAudiences';
import { rootNavigation } from '../../../navigation/navigation';
import type { ScreenProps } from '../../../navigation/routeParams';
import { AudienceSearchContentType } from '../../../store/content/compose/selectAudienceStore';
import { useSeries } from '../../../store/content/seriesStore';

/** Where a series is published: the first step of a new one, or changed from its form. */
export function ChooseSeriesAudienceScreen({ route }: ScreenProps<'series-select-audience'>) {
  const { isFirstStep = false, initAudienceGroups } = route.params ?? {};
  const [held] = useState(initAudienceGroups ?? []);
  const isSaving = useSeries((state) => state.loading);
  useEffect(() => {
    if (!isFirstStep) return;
    useSeries.getState().actions.closeForm();
    // One writes as soon as the places are chosen. If it fails, the form asks for its code itself.
    import('./CreateSeriesScreen').catch(() => undefined);
  }, [isFirstStep]);
  return (
    <ChooseAudiences
      contentType={AudienceSearchContentType.SERIES}
      held={held}
      isOrdered
      isFirstStep={isFirstStep}
      isBusy={isSaving}
      onNext={(groups, finish) => {
        const { setAudience, setAudienceGroups } = useSeries.getState().actions;
        setAudience({ groupIds: groups.map(({ id }) => id), userIds: [] });
        setAudienceGroups(groups);
        finish(isFirstStep ? () => rootNavigation.replace('create-series') : undefined);
      }}
    />
  );
}
