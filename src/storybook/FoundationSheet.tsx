import { ScrollView } from 'react-native';

import { tw } from '../baseComponents/v4.5/tw';
import { Buttons, FirstButtons } from './foundations/Buttons';
import { Icons } from './foundations/Icons';
import { Pictures } from './foundations/Pictures';
import { Texts } from './foundations/Texts';
import { Tokens } from './foundations/Tokens';

/** Everything that the screens are made of, on one page. */
export const FoundationSheet = () => (
  <ScrollView style={tw('flex-1 bg-colorBackgroundPrimary')}>
    <Buttons />
    <FirstButtons />
    <Texts />
    <Tokens />
    <Icons />
    <Pictures />
  </ScrollView>
);
