import { useEffect, useState } from 'react';
import { Modal, ScrollView, StyleSheet, View } from 'react-native';

import { LogType } from '../../api/log';
import { Portal } from '../../baseComponents/layer/Portal';
import { CheckBoxListItemWrapper } from '../../baseComponents/v4.5/CheckBoxListItem/CheckBoxListItemWrapper';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { getEnv, type SettingName } from '../../config/env';
import { getGroupUserFromSharedStorage } from '../../store/session/sharedStorage';
import { JsonBlock } from './JsonBlock';
import { PanelButton } from './PanelButton';
import { autoScroll, type LogOption } from './useLogEntries';

interface LogSettingsProps {
  isOpen: boolean;
  options: LogOption[];
  setOption: (option: LogOption, isOn: boolean) => void;
  onClose: () => void;
}

const choices: [LogOption, string][] = [
  [LogType.API, 'API Request'],
  [autoScroll, 'Auto scroll to top'],
];

const shownSettings: SettingName[] = [
  'SELF_DOMAIN',
  'CHAT_URL_SCHEME',
  'APP_GROUP_PACKAGE_NAME_IOS',
  'APP_GROUP_PACKAGE_NAME_ANDROID',
];

/** The member as the chat app beside this one sees them. */
function useSharedUser() {
  const [user, setUser] = useState<object>();
  useEffect(() => {
    void getGroupUserFromSharedStorage().then((shared) => {
      if (shared) setUser({ username: shared.username, name: shared.fullname, email: shared.email });
    });
  }, []);
  return user;
}

export function LogSettings({ isOpen, options, setOption, onClose }: LogSettingsProps) {
  const user = useSharedUser();
  const build = Object.fromEntries(shownSettings.map((name) => [name, getEnv(name)]));
  return (
    <Portal>
      <Modal visible={isOpen} transparent animationType="slide" onRequestClose={onClose}>
        <View style={styles.backdrop}>
          <View style={styles.box}>
            <View style={styles.row}>
              <TextComponentV45.H4SemiBold>Settings</TextComponentV45.H4SemiBold>
              <PanelButton label="Close" onPress={onClose} />
            </View>
            {choices.map(([option, label]) => (
              <CheckBoxListItemWrapper.CheckBox
                key={option}
                title={label}
                className="min-h-11"
                checkBoxProps={{
                  isChecked: options.includes(option),
                  onToggle: () => setOption(option, !options.includes(option)),
                }}
              />
            ))}
            <ScrollView contentContainerStyle={styles.blocks}>
              <JsonBlock label="App ENV" value={build} />
              <JsonBlock label="Auth session" value={user} />
            </ScrollView>
          </View>
        </View>
      </Modal>
    </Portal>
  );
}

const styles = StyleSheet.create({
  backdrop: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(12, 13, 14, 0.5)',
  },
  box: { width: '90%', maxHeight: '80%', padding: 16, gap: 12, borderRadius: 12, backgroundColor: '#FFFFFF' },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', minHeight: 44 },
  blocks: { gap: 12 },
});
