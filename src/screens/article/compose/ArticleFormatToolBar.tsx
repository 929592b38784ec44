import { type ReactNode, useEffect, useRef, useState } from 'react';
import { ScrollView, View } from 'react-native';

import { Moving } from '../../../baseComponents/animation/Moving';
import type { MovingHandle } from '../../../baseComponents/animation/movingTypes';
import { TouchableFade } from '../../../baseComponents/Button/Touchables';
import { Icon } from '../../../baseComponents/Icon/Icon';
import { IconButtonComponent } from '../../../baseComponents/v4.5/Button/IconButton/IconButtonComponent';
import { ShadowView } from '../../../baseComponents/v4.5/Shadow/ShadowView';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { type StickerHandle, StickerView } from '../../../components/Sticker/StickerView';
import { useModalStore } from '../../../store/modalStore';
import { InputModalView } from './InputModalView';
import { type ToolName, useToolNames } from './toolNames';
import { uploadPicture } from './uploadPicture';

/** What the page calls each of them, and its icon. */
const Headings = { unstyled: 'Text', h1: 'H1', h2: 'H2', h3: 'H3' } as const;
const Lists = { ol: 'ListOl', ul: 'ListUl' } as const;
const MarkUps = {
  bold: 'Bold',
  italic: 'Italic',
  underline: 'Underline',
  strikethrough: 'Strikethrough',
} as const;
const Alignments = {
  left: 'AlignLeft',
  right: 'AlignRight',
  center: 'AlignCenter',
  justify: 'AlignJustify',
} as const;

interface ArticleFormatToolBarProps {
  toggleHeading: (kind: keyof typeof Headings) => void;
  toggleList: (kind: keyof typeof Lists) => void;
  toggleQuote: () => void;
  toggleMark: (mark: keyof typeof MarkUps) => void;
  setAlign: (side: keyof typeof Alignments) => void;
  insertLink: (url: string, text: string) => void;
  insertEmbed: (url: string) => void;
  insertImage: (url: string) => void;
  onModalVisbleChanged: (isVisible: boolean) => void;
}

const Divider = () => <View style={[tw('bg-colorBorderDivider'), { width: 1, height: 24 }]} />;

function Tool({ icon, name, onPress }: { icon: string; name: ToolName; onPress: () => void }) {
  const nameOf = useToolNames();
  return (
    <IconButtonComponent.Quaternary
      type="solid"
      size="large"
      icon={icon}
      aria-label={nameOf(name)}
      testID={`article_toolbar.${name}`}
      onPress={onPress}
    />
  );
}

/** Shows what is behind it. */
function MarksTool({ onPress }: { onPress: () => void }) {
  const nameOf = useToolNames();
  return (
    <TouchableFade
      aria-label={nameOf('marks')}
      testID="article_toolbar.marks"
      onPress={onPress}
      style={[tw('flex-row items-center gap-tiny px-small'), { height: 44 }]}
    >
      {[MarkUps.bold, MarkUps.italic, MarkUps.underline].map((icon) => (
        <Icon key={icon} icon={icon} size={18} tintColor={colorTokens.colorIconDefault} />
      ))}
    </TouchableFade>
  );
}

const tools = <Key extends ToolName>(table: Record<Key, string>, onPress: (key: Key) => void) =>
  (Object.entries(table) as [Key, string][]).map(([key, icon]) => (
    <Tool key={key} icon={icon} name={key} onPress={() => onPress(key)} />
  ));

/** Points by which a row slides to its place. */
const slide = 80;

function Row({ from, children }: { from: number; children: ReactNode }) {
  const moving = useRef<MovingHandle>(null);
  useEffect(() => moving.current?.show(), []);
  return (
    <Moving ref={moving} from={{ x: from }}>
      <ScrollView
        horizontal
        keyboardShouldPersistTaps="always"
        showsHorizontalScrollIndicator={false}
        style={{ flexGrow: 0 }}
        contentContainerStyle={tw('items-center gap-tiny px-small py-tiny')}
      >
        {children}
      </ScrollView>
    </Moving>
  );
}

/** Shapes the text of an article, and adds what is not text. */
export function ArticleFormatToolBar(props: ArticleFormatToolBarProps) {
  const { insertLink, insertEmbed, insertImage } = props;
  const [panel, setPanel] = useState<'text' | 'paragraph'>();
  const sticker = useRef<StickerHandle>(null);
  const ask = (type: 'link' | 'embed') =>
    useModalStore.getState().actions.showModal({
      isOpen: true,
      ContentComponent: <InputModalView type={type} insertLink={insertLink} insertEmbed={insertEmbed} />,
    });
  return (
    <>
      <ShadowView variant="navigation">
        <Row key={panel ?? 'main'} from={panel ? -slide : slide}>
          {panel && <Tool icon="AnglesLeft" name="back" onPress={() => setPanel(undefined)} />}
          {panel === 'text' && (
            <>
              {tools(Headings, props.toggleHeading)}
              <Divider />
              {tools(Lists, props.toggleList)}
              <Tool icon="QuoteLeft" name="quote" onPress={props.toggleQuote} />
            </>
          )}
          {panel === 'paragraph' && (
            <>
              {tools(MarkUps, props.toggleMark)}
              <Divider />
              {tools(Alignments, props.setAlign)}
            </>
          )}
          {!panel && (
            <>
              <Tool icon="Text" name="blocks" onPress={() => setPanel('text')} />
              <Divider />
              <MarksTool onPress={() => setPanel('paragraph')} />
              <Divider />
              <Tool icon="Image" name="picture" onPress={() => uploadPicture(insertImage)} />
              <Tool icon="CodeSimple" name="embed" onPress={() => ask('embed')} />
              <Tool icon="iconAddGif" name="gif" onPress={() => sticker.current?.show('giphy', true)} />
              <Divider />
              <Tool icon="Link" name="link" onPress={() => ask('link')} />
            </>
          )}
        </Row>
      </ShadowView>
      <StickerView
        stickerViewRef={sticker}
        fullscreen
        onVisibleChanged={props.onModalVisbleChanged}
        onGiphySelected={({ url }) => {
          sticker.current?.hide();
          insertImage(url);
        }}
      />
    </>
  );
}
