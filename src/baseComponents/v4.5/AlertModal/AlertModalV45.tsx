import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';

import { useT } from '../../../locales/i18n';
import { useModalStore } from '../../../store/modalStore';
import { cancelAlert, confirmThenHide } from '../../AlertModal/alertActions';
import { AlertSurface } from '../../AlertModal/AlertSurface';
import { KeyboardSpacer } from '../../keyboard/KeyboardSpacer';
import { ButtonComponentV45 } from '../Button/ButtonComponentV45';
import { TextComponentV45 } from '../Text/TextComponentV45';
import { colorTokens } from '../tokens';
import { tw } from '../tw';

/** The alert of the moment in the second generation's look. */
export function AlertModalV45() {
  const alert = useModalStore((state) => state.alert);
  const t = useT();
  const window = useWindowDimensions();
  if (!alert.visible) return null;
  const { HeaderImageComponent, ContentComponent = TextComponentV45.BodyMRegular } = alert;
  const { ConfirmBtnComponent = ButtonComponentV45, CancelBtnComponent = ButtonComponentV45 } = alert;
  return (
    <AlertSurface color={colorTokens.colorBackgroundOverlay} isDismissible={alert.isDismissible}>
      <View style={styles.room}>
        <View
          role="alertdialog"
          aria-modal
          aria-label={t((alert.title || alert.content || '') as never)}
          style={[
            tw('rounded-lg bg-colorBackgroundPrimary p-extraLarge'),
            { width: Math.min(window.width * 0.8, 400), maxHeight: '90%' },
            alert.style,
          ]}
        >
          <ScrollView style={tw('grow-0 shrink')} keyboardShouldPersistTaps="handled">
            {HeaderImageComponent}
            {Boolean(alert.title) && (
              <View style={alert.headerStyle}>
                <TextComponentV45.H4SemiBold useI18n role="heading" {...alert.titleProps}>
                  {alert.title}
                </TextComponentV45.H4SemiBold>
              </View>
            )}
            {Boolean(alert.children) && <View style={tw('mt-small')}>{alert.children}</View>}
            {Boolean(alert.content) && (
              <View style={tw('mt-small')}>
                <ContentComponent useI18n {...alert.contentProps}>
                  {alert.content}
                </ContentComponent>
              </View>
            )}
          </ScrollView>
          <View style={[tw('mt-big'), alert.buttonViewStyle]}>
            {Boolean(alert.onConfirm) && (
              <ConfirmBtnComponent
                testID="alert_modal.confirm"
                variant="primary"
                type="solid"
                size="large"
                onPress={confirmThenHide}
                {...alert.confirmBtnProps}
              >
                {t((alert.confirmLabel || 'common:btn_confirm') as 'common:btn_confirm')}
              </ConfirmBtnComponent>
            )}
            {alert.cancelBtn && (
              <View style={Boolean(alert.onConfirm) && tw('mt-large')}>
                <CancelBtnComponent
                  testID="alert_modal.cancel"
                  variant="tertiary"
                  type="solid"
                  size="large"
                  onPress={cancelAlert}
                  {...alert.cancelBtnProps}
                >
                  {t((alert.cancelLabel || 'common:btn_cancel') as 'common:btn_cancel')}
                </CancelBtnComponent>
              </View>
            )}
          </View>
        </View>
      </View>
      <KeyboardSpacer />
    </AlertSurface>
  );
}

const styles = StyleSheet.create({
  room: {
    flex: 1,
    width: '100%',
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'box-none',
  },
});
