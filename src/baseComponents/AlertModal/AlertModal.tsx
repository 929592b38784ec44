import { useState } from 'react';
import {
  ScrollView,
  type StyleProp,
  StyleSheet,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';

import { useT } from '../../locales/i18n';
import { useModalStore } from '../../store/modalStore';
import { Button } from '../Button/Button';
import { KeyboardSpacer } from '../keyboard/KeyboardSpacer';
import { TextComponent } from '../Text/TextComponent';
import { useTheme } from '../theme';
import { AlertModalV45 } from '../v4.5/AlertModal/AlertModalV45';
import { cancelAlert, hideThenConfirm } from './alertActions';
import { AlertInput } from './AlertInput';
import { AlertSurface } from './AlertSurface';

interface AlertModalProps {
  style?: StyleProp<ViewStyle>;
}

function Dialog({ style }: AlertModalProps) {
  const alert = useModalStore((state) => state.alert);
  const t = useT();
  const { colors } = useTheme();
  const window = useWindowDimensions();
  const { inputProps, HeaderImageComponent, ContentComponent = TextComponent.BodyMRegular } = alert;
  const { ConfirmBtnComponent = Button.Primary, CancelBtnComponent = Button.Neutral } = alert;

  const given = String(inputProps?.value ?? '');
  const [field, setField] = useState({ inputProps, text: given });
  if (field.inputProps !== inputProps) setField({ inputProps, text: given });

  return (
    <AlertSurface color={colors.transparent1} isDismissible={alert.isDismissible}>
      <View style={styles.room}>
        <View
          role="alertdialog"
          aria-modal
          aria-label={t((alert.title || alert.content || '') as never)}
          style={[
            styles.card,
            {
              width: Math.min(window.width * 0.8, 400),
              backgroundColor: colors.neutral,
              borderColor: colors.gray20,
            },
            style,
            alert.style,
          ]}
        >
          {HeaderImageComponent}
          <View style={[styles.header, { borderColor: colors.neutral5 }, alert.headerStyle]}>
            {Boolean(alert.title) && (
              <TextComponent
                variant="h4SemiBold"
                useI18n
                role="heading"
                style={styles.title}
                {...alert.titleProps}
              >
                {alert.title}
              </TextComponent>
            )}
          </View>
          <ScrollView style={styles.body} keyboardShouldPersistTaps="handled">
            {alert.children}
            {Boolean(alert.content) && (
              <ContentComponent useI18n style={styles.content} {...alert.contentProps}>
                {alert.content}
              </ContentComponent>
            )}
            {alert.input && (
              <AlertInput
                inputProps={inputProps}
                value={field.text}
                onChange={(text) => setField({ inputProps, text })}
              />
            )}
          </ScrollView>
          <View style={[styles.buttons, { borderColor: colors.neutral5 }, alert.buttonViewStyle]}>
            {alert.cancelBtn && (
              <CancelBtnComponent
                testID="alert_modal.cancel"
                type="ghost"
                style={styles.cancel}
                onPress={cancelAlert}
                {...alert.cancelBtnProps}
              >
                {t((alert.cancelLabel || 'common:btn_cancel') as 'common:btn_cancel')}
              </CancelBtnComponent>
            )}
            {Boolean(alert.onConfirm) && (
              <ConfirmBtnComponent
                testID="alert_modal.confirm"
                style={styles.button}
                disabled={Boolean(alert.input) && !field.text}
                onPress={hideThenConfirm}
                {...alert.confirmBtnProps}
              >
                {t((alert.confirmLabel || 'common:btn_confirm') as 'common:btn_confirm')}
              </ConfirmBtnComponent>
            )}
          </View>
        </View>
      </View>
      <KeyboardSpacer />
    </AlertSurface>
  );
}

/** Draws the alert of the moment, whoever raised it. */
export function AlertModal({ style }: AlertModalProps) {
  const isShown = useModalStore((state) => state.alert.visible);
  const isV45 = useModalStore((state) => state.alert.useV45);
  if (!isShown) return null;
  return isV45 ? <AlertModalV45 /> : <Dialog style={style} />;
}

const styles = StyleSheet.create({
  room: {
    flex: 1,
    width: '100%',
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'box-none',
  },
  card: { borderWidth: 1, borderRadius: 8, maxHeight: '90%', overflow: 'hidden' },
  header: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    borderBottomWidth: 1,
    paddingVertical: 12,
    paddingHorizontal: 16,
  },
  title: { flex: 1 },
  body: { flexGrow: 0, flexShrink: 1 },
  content: { padding: 16 },
  buttons: {
    flexDirection: 'row',
    justifyContent: 'flex-end',
    paddingVertical: 12,
    paddingRight: 24,
    borderTopWidth: 1,
  },
  button: { minWidth: 64 },
  cancel: { minWidth: 64, marginEnd: 16 },
});
