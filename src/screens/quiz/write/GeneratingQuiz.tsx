import { View } from 'react-native';

import { Pulsing } from '../../../baseComponents/animation/Pulsing';
import { Icon } from '../../../baseComponents/Icon/Icon';
import { Image } from '../../../baseComponents/Image/Image';
import { imageRegistry } from '../../../baseComponents/images';
import { ButtonV45 } from '../../../baseComponents/v4.5/Button/ButtonV45';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { useT } from '../../../locales/i18n';
import { rootNavigation } from '../../../navigation/navigation';

/** The service writes the questions, which may take minutes. */
export function GeneratingQuiz() {
  const t = useT();
  return (
    <View role="status" style={tw('flex-1 items-center justify-center gap-base p-big')}>
      <Pulsing>
        <Icon icon="iconQuizCube" size={45} />
      </Pulsing>
      <TextComponentV45.H5SemiBold useI18n className="text-center">
        quiz:the_ai_is_carefully_crafting_your_questions
      </TextComponentV45.H5SemiBold>
      <TextComponentV45.BodyMRegular color={colorTokens.colorTextSubtitle} className="text-center">
        {`${t('quiz:this_may_take_up_to_a_few_minute')} `}
        <TextComponentV45.BodyMRegular
          role="link"
          color={colorTokens.colorTextLink}
          style={{ textDecorationLine: 'underline' }}
          onPress={() => rootNavigation.replace('your-quiz', { type: 'DRAFT' })}
        >
          {t('post:draft:title_draft')}
        </TextComponentV45.BodyMRegular>
      </TextComponentV45.BodyMRegular>
    </View>
  );
}

export const GeneratingQuizFailed = ({ onPressRegenerate }: { onPressRegenerate: () => void }) => (
  <View role="status" style={tw('flex-1 items-center justify-center gap-base p-big')}>
    <Image source={imageRegistry.img_error} contentFit="contain" style={{ width: 145, height: 145 }} />
    <TextComponentV45.H5SemiBold useI18n className="text-center">
      quiz:something_went_wrong
    </TextComponentV45.H5SemiBold>
    <TextComponentV45.BodyMRegular useI18n color={colorTokens.colorTextSubtitle} className="text-center">
      quiz:sorry_an_error_has_occurred
    </TextComponentV45.BodyMRegular>
    <ButtonV45.Primary useI18n icon="iconSync" onPress={onPressRegenerate} className="mt-extraLarge">
      quiz:regenerate
    </ButtonV45.Primary>
  </View>
);
