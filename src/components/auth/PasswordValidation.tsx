import { ShadowView } from '../../baseComponents/v4.5/Shadow/ShadowView';
import { PasswordChecklist } from './PasswordChecklist';

/** Lies over what stands above the field, or below it, so that nothing moves when it comes. */
export const PasswordValidation = ({
  password,
  isBelow = false,
}: {
  password: string;
  isBelow?: boolean;
}) => (
  <ShadowView
    variant="shadow5"
    pointerEvents="none"
    className="absolute z-10 rounded-lg border border-colorBorder p-base"
    style={{ [isBelow ? 'top' : 'bottom']: '100%', left: -1, right: -1 }} // over a field's highlight too
  >
    <PasswordChecklist password={password} />
  </ShadowView>
);
