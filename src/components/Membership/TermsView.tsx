import { useEffect, useState } from 'react';
import { type NativeScrollEvent, Platform, ScrollView, StyleSheet } from 'react-native';

import { layerLevels } from '../../baseComponents/layer/Layer';
import { useTermStore } from '../../store/groups/termStore';
import { Markdown } from '../Markdown/Markdown';
import { GroupInfo } from './GroupInfo';
import { JoinBar } from './JoinBar';
import { JoinLayer } from './JoinLayer';
import { alertFailure, joinTarget } from './joinTarget';

/** Android may stop a little before the end. */
const allowance = Platform.OS === 'android' ? 32 : 1;
const unread = { content: 0, area: 0, isRead: false };

/** Shows the terms of a group or community, which one agrees to after reading them to their end. */
export function TermsView() {
  const state = useTermStore();
  const { isOpen, isActiveGroupTerms, rootGroupId, loading, termContent, errorText } = state;
  const { getTerms, setIsOpen, clearTerms } = state.actions;
  const [reading, setReading] = useState(unread);
  if (!isOpen && reading !== unread) setReading(unread);

  useEffect(() => {
    if (isActiveGroupTerms && rootGroupId) void getTerms(rootGroupId, alertFailure);
  }, [isActiveGroupTerms, rootGroupId, getTerms]);
  useEffect(() => {
    if (isOpen) return clearTerms;
  }, [isOpen, clearTerms]);

  /** Heights only count when they are larger than before. */
  const measure = (name: 'content' | 'area', height: number) =>
    setReading((before) => (height > before[name] ? { ...before, [name]: height } : before));
  const follow = ({ layoutMeasurement, contentOffset, contentSize }: NativeScrollEvent) => {
    if (layoutMeasurement.height + contentOffset.y + allowance < contentSize.height) return;
    setReading((before) => ({ ...before, isRead: true }));
  };
  const fits = reading.content > 0 && reading.area >= reading.content;
  const isRead = termContent === '' || reading.isRead || fits;

  return (
    <JoinLayer
      isOpen={isOpen}
      isLoading={loading}
      level={layerLevels.terms}
      title={state.type === 'community' ? 'common:text_community_terms' : 'common:text_group_terms'}
      onClose={() => setIsOpen(false)}
    >
      <GroupInfo {...state} />
      <ScrollView
        showsVerticalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) => follow(nativeEvent)}
        onContentSizeChange={(_, height) => measure('content', height)}
        onLayout={({ nativeEvent }) => measure('area', nativeEvent.layout.height)}
        style={styles.terms}
        contentContainerStyle={styles.content}
      >
        <Markdown value={termContent} />
      </ScrollView>
      <JoinBar
        groupId={rootGroupId}
        label="common:text_i_agree"
        disabled={loading || errorText !== '' || !isRead}
        onPress={() => void joinTarget(state, state.answers)}
      />
    </JoinLayer>
  );
}

const styles = StyleSheet.create({
  terms: { flex: 1 },
  content: { paddingHorizontal: 16, paddingBottom: 16 },
});
