import { type ReactNode, useEffect, useState } from 'react';
import { View, type ViewStyle } from 'react-native';

import type { Placement } from '../../../components/User/placePopover';
import { Tooltip } from '../../../components/User/Tooltip';
import { getStoryComponent } from '../../../storybook/getStoryComponent';
import type { StoryMeta } from '../../../storybook/storyFormat';
import { ViewSpacing } from '../../ViewSpacing';
import { TextComponentV45 } from '../Text/TextComponentV45';
import { colorTokens, spacingV45 } from '../tokens';

export default { title: 'base/v4.5/Tooltip', component: Tooltip } satisfies StoryMeta;

const color = colorTokens.colorTextOnColorStatis;

/** A bubble is placed by where its anchor lies: it waits until everything has found its place. */
function Wrapper({ children }: { children: ReactNode }) {
  const [isReady, setReady] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setReady(true), 2000);
    return () => clearTimeout(timer);
  }, []);
  return isReady ? (
    children
  ) : (
    <TextComponentV45.BodyMBold className="text-center">Initialize...</TextComponentV45.BodyMBold>
  );
}

const at = (placement: Placement, alignItems: ViewStyle['alignItems']) =>
  getStoryComponent(() => (
    <Wrapper>
      <View style={{ marginTop: 200, alignItems }}>
        <Tooltip
          placement={placement}
          content={
            <>
              <TextComponentV45.H5Medium color={color}>Title</TextComponentV45.H5Medium>
              <ViewSpacing height={spacingV45.tiny} />
              <TextComponentV45.BodyMRegular color={color}>
                This is tooltip contents
              </TextComponentV45.BodyMRegular>
            </>
          }
        >
          <TextComponentV45.BodyMBold>Press me</TextComponentV45.BodyMBold>
        </Tooltip>
      </View>
    </Wrapper>
  ));

export const Bottom = at('bottom', 'center');
export const Left = at('left', 'flex-end');
export const Right = at('right', 'flex-start');
export const Top = at('top', 'center');
