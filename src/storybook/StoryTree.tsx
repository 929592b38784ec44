/*
 * Shows the stories as an indented tree that can be searched, folded and picked from. On each
 * render the groups are filtered by the search words and grown into branches, which `BranchRows`
 * then draws by calling itself for the inner ones. What is open is held at the top in a list of
 * titles and handed down as `isOpen` and `toggle`, so the rows keep no state of their own.
 */
import { useState } from 'react';
import { ScrollView, View } from 'react-native';

import { TouchableFade } from '../baseComponents/Button/Touchables';
import { Icon } from '../baseComponents/Icon/Icon';
import { SearchBar } from '../baseComponents/v4.5/SearchBar/SearchBar';
import { TextComponentV45 } from '../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../baseComponents/v4.5/tokens';
import { tw } from '../baseComponents/v4.5/tw';
import type { StoryGroup } from './readStories';
import { type Branch, growTree, searchStories } from './storyTree';

interface StoryTreeProps {
  groups: StoryGroup[];
  selected?: string;
  onSelect: (id: string) => void;
}

/**
 * What each level passes on unchanged to the next; just the branch and the depth differ from row
 * to row.
 */
interface Rows {
  selected?: string;
  /**
   * Asked by branch and not stored on it, because the branches are built anew on each render.
   */
  isOpen: (branch: Branch) => boolean;
  toggle: (branch: Branch) => void;
  onSelect: (id: string) => void;
}

const row = 'flex-row items-center gap-small pr-large min-h-11';
/**
 * Each level moves 20 to the right from a base of 16: depth 0 starts at 16, depth 1 at 36 and
 * depth 2 at 56.
 */
const indent = (depth: number) => ({ paddingLeft: 16 + 20 * depth });

/**
 * Draws the branch's own row and, if it is open, its stories and then its inner branches, both one
 * level deeper. A closed branch ends the recursion, so nothing below it is mounted.
 */
function BranchRows({ branch, depth, ...rows }: Rows & { branch: Branch; depth: number }) {
  const { selected, isOpen, toggle, onSelect } = rows;
  // A branch without stories of its own counts as a folder: it gets the bolder text and no number
  // of stories. `StoryTree` applies the same test to decide what stands open at first, so the two
  // must change together.
  const isFolder = branch.stories.length === 0;
  return (
    <>
      <TouchableFade
        testID={`gallery.${branch.title}`}
        aria-expanded={isOpen(branch)}
        onPress={() => toggle(branch)}
        style={[tw(row), indent(depth)]}
      >
        <Icon
          icon={isOpen(branch) ? 'iconChevronDown' : 'iconChevronRight'}
          size={16}
          tintColor={colorTokens.colorIconDefault}
        />
        <TextComponentV45
          variant={isFolder ? 'bodyMSemiBold' : 'bodyMRegular'}
          numberOfLines={1}
          className="flex-1"
        >
          {branch.name}
        </TextComponentV45>
        {!isFolder && (
          <TextComponentV45.BodySRegular color={colorTokens.colorTextSubtitle}>
            {`${branch.stories.length}`}
          </TextComponentV45.BodySRegular>
        )}
      </TouchableFade>
      {isOpen(branch) && (
        <>
          {branch.stories.map(({ id, name }) => (
            <TouchableFade
              key={id}
              testID={`gallery.${id}`}
              aria-pressed={id === selected}
              onPress={() => onSelect(id)}
              style={[tw(row, id === selected && 'bg-colorBackgroundStateActiveBlue'), indent(depth + 1)]}
            >
              <TextComponentV45.BodyMRegular
                numberOfLines={1}
                color={colorTokens.colorTextLink}
                className="flex-1 pl-extraLarge"
              >
                {name}
              </TextComponentV45.BodyMRegular>
            </TouchableFade>
          ))}
          {branch.branches.map((inner) => (
            <BranchRows key={inner.title} branch={inner} depth={depth + 1} {...rows} />
          ))}
        </>
      )}
    </>
  );
}

/** All stories by their titles, with a search. Folders stand open at first, the files in them closed. */
export function StoryTree({ groups, selected, onSelect }: StoryTreeProps) {
  const [words, setWords] = useState('');
  // Titles whose state is the opposite of their default, not a list of open ones. A folder is open
  // until its title is in here, a branch with stories is closed until then. Starting with the
  // group of the selected story therefore opens that group. This is worked out on mount, so a
  // later change of `selected` leaves the list as it is.
  const [turned, setTurned] = useState<string[]>(() =>
    groups.filter(({ stories }) => stories.some(({ id }) => id === selected)).map(({ title }) => title),
  );
  // A search holds every branch open so that matches are not hidden in closed ones. Words made up
  // of blanks do not count as a search. `turned` is left alone, so the earlier folding returns
  // once the field is cleared.
  const isSearching = words.trim() !== '';
  const branches = growTree(searchStories(groups, words));
  return (
    <>
      <View style={tw('px-large py-small')}>
        <SearchBar placeholder="Search" value={words} onChangeText={setWords} />
      </View>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={tw('pb-large')}>
        {branches.map((branch) => (
          <BranchRows
            key={branch.title}
            branch={branch}
            depth={0}
            selected={selected}
            isOpen={({ title, stories }) => isSearching || (stories.length === 0) !== turned.includes(title)}
            toggle={({ title }) =>
              setTurned((last) =>
                last.includes(title) ? last.filter((one) => one !== title) : [...last, title],
              )
            }
            onSelect={onSelect}
          />
        ))}
        {branches.length === 0 && (
          <TextComponentV45.BodyMRegular className="p-large text-center">
            No component is called so.
          </TextComponentV45.BodyMRegular>
        )}
      </ScrollView>
    </>
  );
}
