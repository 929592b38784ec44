import { View } from 'react-native';

import { TouchableFade } from '../../../baseComponents/Button/Touchables';
import { RadioButton } from '../../../baseComponents/v4.5/RadioButton/RadioButton';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { tw } from '../../../baseComponents/v4.5/tw';
import { EKYC_ID_TYPE } from '../../../config/sharedConstants/user';
import { type TextKey, useT } from '../../../locales/i18n';
import { useModalStore } from '../../../store/modalStore';
import { type IdType, useProfileVerificationStore } from './profileVerificationStore';

const types: [IdType, TextKey][] = [
  [EKYC_ID_TYPE.CCCD, 'ekyc:national_id'],
  [EKYC_ID_TYPE.PASSPORT, 'ekyc:passport'],
];

export function SelectIdTypeModal() {
  const t = useT();
  const { idType, actions } = useProfileVerificationStore();
  const choose = (type: IdType) => {
    if (type !== idType) {
      actions.setIDType(type);
      actions.setVerificationInfo();
    }
    useModalStore.getState().actions.hideModal();
  };
  return (
    <View style={tw('px-large pb-large gap-base')}>
      <TextComponentV45.H5SemiBold role="heading" useI18n>
        ekyc:select_type_of_ID_text
      </TextComponentV45.H5SemiBold>
      <View role="radiogroup" style={tw('rounded-base bg-colorBackgroundPrimary')}>
        {types.map(([type, label]) => (
          <TouchableFade
            key={type}
            role="none"
            accessible={false}
            tabIndex={-1}
            onPress={() => choose(type)}
            style={tw('flex-row items-center justify-between p-large')}
          >
            <TextComponentV45.BodyMMedium>{t(label)}</TextComponentV45.BodyMMedium>
            <RadioButton
              aria-label={t(label)}
              testID={`ekyc.type.${type}`}
              isChecked={type === idType}
              onPress={() => choose(type)}
            />
          </TouchableFade>
        ))}
      </View>
    </View>
  );
}
