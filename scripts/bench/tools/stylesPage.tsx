/*
 * Times what styling costs when React mounts many rows, once with style objects and once with
 * class strings. Both kinds of row draw the same tree of ten views, so a difference between their
 * times comes from how the styles are given. The function that measures is put on the global
 * object, where a caller in the page picks a kind by its key, "plain" or "classes". Every call
 * makes its own root and takes it away again, so calls share no DOM.
 */
import { type ReactNode } from 'react';
import { flushSync } from 'react-dom';
import { createRoot } from 'react-dom/client';
import { StyleSheet, Text, View } from 'react-native';

import { colorTokens } from '../../../src/baseComponents/v4.5/tokens';
import { mix, tw } from '../../../src/baseComponents/v4.5/tw';

const styles = StyleSheet.create({
  card: { flexDirection: 'row', padding: 12, margin: 4, borderRadius: 12, backgroundColor: '#FFFFFF' },
  picture: {
    width: 40,
    height: 40,
    borderRadius: 9999,
    backgroundColor: colorTokens.colorButtonBrandPrimary,
  },
  column: { flex: 1, paddingHorizontal: 8 },
  line: { flexDirection: 'row', alignItems: 'center', marginTop: 4 },
  text: { fontFamily: 'Inter', fontSize: 14, lineHeight: 21, fontWeight: '500', color: '#171717' },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: colorTokens.colorIconBlue },
});

/** What a row computes for itself. */
const shade = { opacity: 0.9 };

const PlainRow = () => (
  <View style={[styles.card, shade]}>
    <View style={styles.picture} />
    <View style={styles.column}>
      <View style={styles.line}>
        <Text style={styles.text}>Ann</Text>
        <View style={styles.dot} />
      </View>
      <View style={styles.line}>
        <Text style={styles.text}>Hello</Text>
        <View style={styles.dot} />
      </View>
    </View>
    <View style={styles.dot} />
  </View>
);

const card = 'flex-row p-base m-tiny rounded-base bg-colorBackgroundPrimary';
const picture = 'size-big2 rounded-pill bg-colorButtonBrandPrimary';
const column = 'flex-1 px-small';
const line = 'flex-row items-center mt-tiny';
const text = 'text-bodyMMedium text-colorTextBodyPrimary';
const dot = 'size-small rounded-sm bg-colorIconBlue';

/**
 * The tree has to stay the same as in PlainRow, view for view, or the two times can no longer be
 * compared. The card goes through mix because it also takes the style object.
 */
const ClassRow = () => (
  <View style={mix(card, shade)}>
    <View style={tw(picture)} />
    <View style={tw(column)}>
      <View style={tw(line)}>
        <Text style={tw(text)}>Ann</Text>
        <View style={tw(dot)} />
      </View>
      <View style={tw(line)}>
        <Text style={tw(text)}>Hello</Text>
        <View style={tw(dot)} />
      </View>
    </View>
    <View style={tw(dot)} />
  </View>
);

const rows = { plain: PlainRow, classes: ClassRow };

/** Milliseconds until 200 rows of 10 views stand on the page, and are drawn once more. */
function measure(kind: keyof typeof rows) {
  const Row = rows[kind];
  // The round is part of the key, so "0 5" and "1 5" are different rows to React. The second
  // render therefore takes down 200 rows and mounts 200 new ones, where equal keys would have let
  // it update the old ones.
  const list = (round: number): ReactNode =>
    Array.from({ length: 200 }, (_, id) => <Row key={`${round} ${id}`} />);
  const place = document.body.appendChild(document.createElement('div'));
  const root = createRoot(place);
  const begun = performance.now();
  // Without flushSync, render would merely schedule the work and the clock would stop before it
  // was done.
  flushSync(() => root.render(list(0)));
  flushSync(() => root.render(list(1)));
  const time = performance.now() - begun;
  // After the clock has stopped, so that cleaning up isn't counted.
  flushSync(() => root.unmount());
  place.remove();
  return time;
}

Object.assign(globalThis, { measure });
