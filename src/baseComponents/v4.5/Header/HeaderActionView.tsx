import { View } from 'react-native';

import { useSpoken } from '../../../locales/spoken';
import { goBack } from '../../goBack';
import { onNextTurn } from '../../onNextTurn';
import { basePorts } from '../../ports';
import { CircleSpinner } from '../../Spinner/CircleSpinner';
import { ButtonComponentV45 } from '../Button/ButtonComponentV45';
import { IconButtonComponent } from '../Button/IconButton/IconButtonComponent';
import { TextComponentV45 } from '../Text/TextComponentV45';
import { tw } from '../tw';
import { type HeaderAction, HeaderActionType, menuIcon } from './headerActions';

/** Draws one action of a header. */
export function HeaderActionView({
  action,
  onToggleSearch,
}: {
  action: HeaderAction;
  onToggleSearch: () => void;
}) {
  const spoken = useSpoken();
  const { type, testID, onPress, label, iconType, variant } = action;
  switch (type) {
    case HeaderActionType.ICON:
      return (
        <IconButtonComponent
          icon={iconType}
          variant={variant ?? 'quaternary'}
          testID={testID}
          aria-label={label}
          onPress={onPress}
          {...action.iconBtnProps}
        />
      );
    case HeaderActionType.BACK:
      return (
        <IconButtonComponent.Quaternary
          icon="iconNavigationBack"
          ignoreInternet
          testID={testID ?? 'header.back'}
          aria-label={label ?? spoken('back')}
          onPress={onPress ?? goBack}
        />
      );
    case HeaderActionType.SEARCH:
      return (
        <IconButtonComponent.Quaternary
          icon="iconSearchV45"
          testID={testID}
          aria-label={label ?? spoken('search')}
          onPress={onPress ?? onToggleSearch}
          {...action.iconBtnProps}
        />
      );
    case HeaderActionType.MENU:
      return (
        <IconButtonComponent.Quaternary
          icon={menuIcon(action)}
          testID={testID}
          aria-label={label ?? spoken('more')}
          onPress={onPress}
          {...action.iconBtnProps}
        />
      );
    case HeaderActionType.CHAT:
      return basePorts.renderChatButton({
        testID: testID ?? 'header.chat',
        onPress: onNextTurn(onPress),
        classNameBadge: '-top-tiny',
      });
    case HeaderActionType.BUTTON:
      return (
        <ButtonComponentV45
          testID={testID}
          useI18n={action.useI18n}
          onPress={onNextTurn(onPress)}
          {...action.buttonProps}
        >
          {action.title}
        </ButtonComponentV45>
      );
    case HeaderActionType.ICON_BUTTON:
      return (
        <IconButtonComponent
          testID={testID}
          aria-label={label}
          onPress={onNextTurn(onPress)}
          {...action.iconButtonProps}
        />
      );
    case HeaderActionType.PROCESSING:
      return (
        <View style={tw('flex-row items-center gap-small')}>
          <View>
            <CircleSpinner size={16} isThreeQuarters />
          </View>
          <TextComponentV45 variant="h5SemiBold" useI18n>
            {action.text}
          </TextComponentV45>
        </View>
      );
    case HeaderActionType.COMPONENT:
      return action.component;
    default:
      return <View />;
  }
}
