/*
 * Lets one story at a time be picked, drawn and watched, with the id of the picked story as the
 * centre of it all. That id comes out of `storage` on mount, and the group, the story and its
 * successor are looked up from it again on each render. The tree, the row of siblings and the
 * arrow to the next story all go through `select`, which stores the id and brings the story into
 * view. Actions reported by the story travel up into a log held here, while the chosen background
 * travels down to it.
 */
import { useState } from 'react';
import { Keyboard, ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { TouchableFade } from '../baseComponents/Button/Touchables';
import { Icon } from '../baseComponents/Icon/Icon';
import { TextComponentV45 } from '../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../baseComponents/v4.5/tokens';
import { tw } from '../baseComponents/v4.5/tw';
import type { Action } from './listenToArgs';
import { ActionPanel, BackgroundPanel } from './panels';
import { type PreviewSettings, previewSettings } from './previewSettings';
import type { StoryGroup } from './readStories';
import { StoryTree } from './StoryTree';
import { StoryView } from './StoryView';

const storageKey = 'galleryStory';
/**
 * The log keeps the newest action first, so when a 51st comes in, the slice drops the oldest one
 * from the end.
 */
const longestLog = 50;

export interface GalleryProps {
  stories: StoryGroup[];
  /** Remembers the chosen story. */
  storage: { getItem: (key: string) => string | undefined; setItem: (key: string, value: string) => void };
  /**
   * Falls back to the shared `previewSettings`, which supply the backgrounds, the decorators and
   * the pattern for action args.
   */
  preview?: PreviewSettings;
}

/** Every state of every control: a tree to choose from, the story, and beside it its background and a log. */
export function Gallery({ stories: groups, storage, preview = previewSettings }: GalleryProps) {
  const insets = useSafeAreaInsets();
  // Storage is read in the lazy initialiser, once per mount. A caller whose stored id changes from
  // outside must remount the gallery, as `StoriesPage` does through its key.
  const [selected, setSelected] = useState(() => storage.getItem(storageKey));
  // A stored id may belong to a story that has since been renamed or removed. Then `group` and
  // `story` are both undefined, and the header, the siblings and the story stay away until
  // something is picked.
  const group = groups.find(({ stories }) => stories.some(({ id }) => id === selected));
  const story = group?.stories.find(({ id }) => id === selected);
  const all = groups.flatMap(({ stories }) => stories);
  // The flat list runs across group borders: after the last story of one group comes the first of
  // the following group. The very last story has no successor, so the index runs past the end,
  // `next` is undefined and the arrow is not drawn.
  const next = story && all[all.indexOf(story) + 1];
  // With no story to show, the tree is open from the start, since the header that toggles it is
  // drawn just for a found story.
  const [isChoosing, setChoosing] = useState(!story);
  // Kept here and not in the story view, so the choice survives a move to another story, which
  // remounts that view.
  const [background, setBackground] = useState(preview.parameters.backgrounds.default);
  const [actions, setActions] = useState<Action[]>([]);
  // The one way to change the story. The log is emptied because its entries came from the story
  // being left, and the tree is closed so that the new story gets the room. The tree is hidden and
  // not unmounted, so its search words and opened branches are still there when it opens again.
  const select = (id: string) => {
    Keyboard.dismiss();
    storage.setItem(storageKey, id);
    setSelected(id);
    setActions([]);
    setChoosing(false);
  };
  return (
    <View style={[tw('flex-1 bg-colorBackgroundPrimary'), { paddingBottom: insets.bottom }]}>
      {group && story && (
        <View style={tw('flex-row items-center pr-small')}>
          <TouchableFade
            testID="gallery.choose"
            aria-expanded={isChoosing}
            onPress={() => setChoosing((last) => !last)}
            style={tw('flex-1 flex-row items-center gap-small pl-large py-small min-h-11')}
          >
            <View style={tw('flex-1')}>
              <TextComponentV45.BodySRegular numberOfLines={1} color={colorTokens.colorTextSubtitle}>
                {group.title}
              </TextComponentV45.BodySRegular>
              <TextComponentV45.H5SemiBold numberOfLines={1}>{story.name}</TextComponentV45.H5SemiBold>
            </View>
            <Icon
              icon={isChoosing ? 'iconChevronUp' : 'iconChevronDown'}
              size={20}
              tintColor={colorTokens.colorIconDefault}
            />
          </TouchableFade>
          {next && !isChoosing && (
            <TouchableFade
              testID="gallery.next"
              aria-label="Next story"
              onPress={() => select(next.id)}
              style={tw('size-11 items-center justify-center')}
            >
              <Icon icon="iconArrowRight" size={20} tintColor={colorTokens.colorIconDefault} />
            </TouchableFade>
          )}
        </View>
      )}
      <View style={tw(isChoosing ? 'flex-1' : 'hidden')}>
        <StoryTree groups={groups} selected={selected} onSelect={select} />
      </View>
      {group && story && !isChoosing && (
        <>
          {group.stories.length > 1 && (
            <Siblings key={group.title} group={group} selected={story.id} onSelect={select} />
          )}
          <View style={tw('flex-1 border-t border-b border-colorBorderDivider overflow-hidden')}>
            <StoryView
              key={story.id}
              story={story.Story}
              preview={preview}
              background={background}
              onAction={(action) => setActions((last) => [action, ...last].slice(0, longestLog))}
            />
          </View>
          <ActionPanel actions={actions}>
            <BackgroundPanel
              values={preview.parameters.backgrounds.values}
              selected={background}
              onSelect={setBackground}
            />
          </ActionPanel>
        </>
      )}
    </View>
  );
}

/** The other states of the same component, one press away. */
const Siblings = ({
  group,
  selected,
  onSelect,
}: {
  group: StoryGroup;
  selected: string;
  /**
   * Gets the id of the pressed state, which may be the one already selected; `select` then still
   * empties the log.
   */
  onSelect: (id: string) => void;
}) => (
  <ScrollView
    horizontal
    showsHorizontalScrollIndicator={false}
    style={tw('grow-0')}
    contentContainerStyle={tw('gap-small px-large pb-small')}
  >
    {group.stories.map(({ id, name }) => (
      <TouchableFade
        key={id}
        aria-pressed={id === selected}
        hitSlop={{ top: 6, bottom: 6 }}
        onPress={() => onSelect(id)}
        style={tw(
          'justify-center rounded-pill px-base h-8',
          id === selected ? 'bg-colorButtonBrandSecondary' : 'bg-colorBackgroundPlaceholder',
        )}
      >
        <TextComponentV45.BodySMedium
          color={id === selected ? colorTokens.colorTextBodyPurple : colorTokens.colorTextBodyPrimary}
        >
          {name}
        </TextComponentV45.BodySMedium>
      </TouchableFade>
    ))}
  </ScrollView>
);
