import { useEffect } from 'react';

import {
  type AudienceSearchContentType,
  useSelectAudienceStore,
} from '../../store/content/compose/selectAudienceStore';
import { AudienceList } from './AudienceList';

interface SelectMultiAudiencesProps {
  contentType: AudienceSearchContentType;
  /** Has stayed as it is for a while. */
  searchText: string;
}

/** Lets a member choose any number of places for a content. The choice ends with the list. */
export function SelectMultiAudiences({ contentType, searchText }: SelectMultiAudiencesProps) {
  const { getAudienceSearch, updateItemSelection } = useSelectAudienceStore((state) => state.actions);
  useEffect(() => void getAudienceSearch(searchText, contentType), [searchText, contentType]);
  useEffect(() => useSelectAudienceStore.getState().reset, []);
  return (
    <AudienceList
      onSelect={updateItemSelection}
      load={(isRefresh) => void getAudienceSearch(searchText, contentType, isRefresh)}
    />
  );
}
