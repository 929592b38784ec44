import { type ReactNode, useEffect, useState } from 'react';

import { HelperText } from '../../../baseComponents/v4.5/HelperText/HelperText';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { ResendLink } from '../../../components/auth/ResendLink';
import { type TextKey, useT } from '../../../locales/i18n';
import { Sensitive } from '../../../platform/sessionRecording';
import { CODE_PAUSE } from '../../../store/countdown';
import { useCommonController } from '../../../store/session/commonController';
import { CodeForm } from './CodeForm';

interface MailedCodeFormProps {
  /** Until another code may be asked for. */
  seconds: number;
  error: string;
  /** No more codes are mailed for a while. */
  warning?: TextKey;
  onResend: () => void;
  /** Another way to a code. */
  children?: ReactNode;
  button: TextKey;
  isDestructive?: boolean;
  loading: boolean;
  /** A code is being mailed, where `loading` doesn't tell it. */
  isMailing?: boolean;
  disabled?: boolean;
  onSubmit: (code: string) => void;
}

/** Takes the code that was mailed to the member, and has another one sent. */
export function MailedCodeForm(props: MailedCodeFormProps) {
  const { seconds, warning, onResend, isMailing, children, ...form } = props;
  const t = useT();
  const email = useCommonController((state) => state.myProfile.email) ?? '';
  // A code is on its way when this opens; once the time is up, each press has one more sent.
  const [isWaiting, setWaiting] = useState(true);
  if (isWaiting && seconds <= 0) setWaiting(false);
  const isBusy = form.loading || isMailing;
  const isStanding = isWaiting && !isBusy && seconds === CODE_PAUSE;
  useEffect(() => {
    if (!isStanding) return undefined;
    // Nothing counts: no code was mailed after all.
    const timer = setTimeout(() => setWaiting(false), 2000);
    return () => clearTimeout(timer);
  }, [isStanding]);
  return (
    <CodeForm
      {...form}
      lead={
        <Sensitive>
          <TextComponentV45.BodyMRegular>
            {t('settings:delete_account:confirm_scheduler:description')}
            <TextComponentV45.BodyMSemiBold>{email}</TextComponentV45.BodyMSemiBold>.
          </TextComponentV45.BodyMRegular>
        </Sensitive>
      }
      hint={
        <TextComponentV45.BodySRegular useI18n color={colorTokens.colorTextSubtitle}>
          settings:delete_account:expire_in_10_minutes
        </TextComponentV45.BodySRegular>
      }
    >
      {warning ? (
        <HelperText type="warning" variant="filler" useI18n text={warning} />
      ) : (
        <ResendLink
          seconds={isWaiting ? seconds : 0}
          isWaiting={isWaiting || isBusy}
          onPress={() => {
            if (isWaiting || isBusy) return;
            setWaiting(true);
            onResend();
          }}
        />
      )}
      {children}
    </CodeForm>
  );
}
