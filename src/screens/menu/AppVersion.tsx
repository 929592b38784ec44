import { ButtonV45 } from '../../baseComponents/v4.5/Button/ButtonV45';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { tw } from '../../baseComponents/v4.5/tw';
import { APP_ENV, getEnv } from '../../config/env';
import { useT } from '../../locales/i18n';
import { rootNavigation } from '../../navigation/navigation';

/** Says which version runs. Builds for trial tell more, and lead to the gallery of controls. */
export function AppVersion() {
  const t = useT();
  const isProduction = getEnv('APP_ENV') === APP_ENV.PRODUCTION;
  const description = getEnv('UPDATE_DESC');
  const more = isProduction || !description || description === '(0)' ? '' : ` ${description}`;
  return (
    <ButtonV45
      testID="menu.version"
      disabled={isProduction}
      onPress={() => rootNavigation.navigate('component-collection')}
      style={tw('px-large pt-base')}
    >
      <TextComponentV45.BodySRegular>
        {t('common:text_version') + getEnv('APP_VERSION') + more}
      </TextComponentV45.BodySRegular>
    </ButtonV45>
  );
}
