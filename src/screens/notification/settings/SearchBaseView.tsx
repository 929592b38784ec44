import { type ReactNode, useEffect, useRef, useState } from 'react';
import { View } from 'react-native';

import { KeyboardSpacer } from '../../../baseComponents/keyboard/KeyboardSpacer';
import { HeaderActionType } from '../../../baseComponents/v4.5/Header/headerActions';
import { HeaderV45 } from '../../../baseComponents/v4.5/Header/HeaderV45';
import { tw } from '../../../baseComponents/v4.5/tw';
import { AppConfig } from '../../../config/appConfig';
import { useT } from '../../../locales/i18n';
import { CoverLayer } from '../../communities/CoverLayer';

interface SearchBaseViewProps {
  isOpen: boolean;
  onClose: () => void;
  /** Keys of the texts. */
  title: string;
  placeholder: string;
  /** Told once typing has paused. */
  onSearch: (text: string) => void;
  children: ReactNode;
}

function Search({ onClose, title, placeholder, onSearch, children }: Omit<SearchBaseViewProps, 'isOpen'>) {
  const t = useT();
  const [text, setText] = useState('');
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);
  const change = (typed: string) => {
    setText(typed);
    clearTimeout(timer.current);
    timer.current = setTimeout(() => onSearch(typed), AppConfig.searchTriggerTime);
  };
  return (
    <>
      <HeaderV45
        disableInsetTop={false}
        leftAction={[{ type: HeaderActionType.BACK, onPress: onClose }]}
        useI18n
        headerTitle={{ title: { text: title } }}
        searchBarShown
        searchBarProps={{
          value: text,
          autoFocus: true,
          placeholder: t(placeholder as never),
          onChangeText: change,
        }}
      />
      <View style={tw('flex-1 bg-colorBackgroundPrimary')}>{children}</View>
      <KeyboardSpacer />
    </>
  );
}

/** A search that covers the settings. Each time it opens it begins anew. */
export const SearchBaseView = ({ isOpen, ...search }: SearchBaseViewProps) => (
  <CoverLayer isOpen={isOpen} onClose={search.onClose}>
    <Search {...search} />
  </CoverLayer>
);
