import { ScrollView, View } from 'react-native';

import { Button } from '../baseComponents/Button/Button';
import { Icon } from '../baseComponents/Icon/Icon';
import iconRegistry from '../baseComponents/icons/iconRegistry';
import { Image } from '../baseComponents/Image/Image';
import { imageRegistry } from '../baseComponents/images';
import { TextComponent } from '../baseComponents/Text/TextComponent';
import { textVariants, type TextVariant } from '../baseComponents/typography';
import { ButtonV45 } from '../baseComponents/v4.5/Button/ButtonV45';
import { IconButtonComponent } from '../baseComponents/v4.5/Button/IconButtonComponent';
import { TextComponentV45 } from '../baseComponents/v4.5/Text/TextComponentV45';
import { colorPalette, colorTokens, shadowTokens } from '../baseComponents/v4.5/tokens';
import { tw } from '../baseComponents/v4.5/tw';
import { shadowStyle } from '../baseComponents/shadow';

const press = () => {};
const row = tw('flex-row flex-wrap gap-small items-center');

const Section = ({ title, children }: { title: string; children: React.ReactNode }) => (
  <View style={tw('p-large gap-base')}>
    <TextComponentV45 role="heading" variant="h3Bold">
      {title}
    </TextComponentV45>
    {children}
  </View>
);

const Swatch = ({ name, color }: { name: string; color: string }) => (
  <View style={tw('w-1/2 flex-row items-center gap-small py-xTiny')}>
    <View style={[tw('size-big rounded-sm border border-colorBorder'), { backgroundColor: color }]} />
    <TextComponentV45 variant="bodyXSRegular" style={tw('shrink')}>
      {name.replace(/^color/, '')}
    </TextComponentV45>
  </View>
);

const icons = Object.keys(iconRegistry);
const sizes = [16, 24, 48];

function Icons({ isDark }: { isDark: boolean }) {
  const tintColor = isDark ? colorTokens.colorIconOnColorStatis : undefined;
  return (
    <View style={[row, tw('p-small', isDark ? 'bg-colorBackgroundStatisDark' : 'bg-colorBackgroundPrimary')]}>
      {icons.map((icon) => (
        <View key={icon} style={tw('flex-row items-center gap-tiny')}>
          {sizes.slice(0, 2).map((size) => (
            <Icon key={size} icon={icon} size={size} tintColor={tintColor} aria-label={icon} />
          ))}
        </View>
      ))}
    </View>
  );
}

const buttonSizes = ['medium', 'large', 'xLarge'] as const;
const pairs = [
  ['Primary', 'solid'],
  ['Primary', 'ghost'],
  ['Secondary', 'solid'],
  ['Secondary', 'ghost'],
  ['Tertiary', 'solid'],
  ['Tertiary', 'subtle'],
  ['Quaternary', 'solid'],
  ['Destructive', 'ghost'],
] as const;

/** Everything that the screens are made of, on one page. */
export function FoundationSheet() {
  return (
    <ScrollView style={tw('flex-1 bg-colorBackgroundPrimary')}>
      <Section title="Buttons">
        {pairs.map(([variant, type]) => {
          const Variant = ButtonV45[variant];
          return (
            <View key={variant + type} style={row}>
              <Variant type={type} onPress={press}>{`${variant} ${type}`}</Variant>
              <Variant type={type} icon="iconAdd" onPress={press}>
                Icon
              </Variant>
              <Variant type={type} loading onPress={press}>
                Loading
              </Variant>
              <Variant type={type} icon="iconAdd" disabled onPress={press}>
                Disabled
              </Variant>
            </View>
          );
        })}
        {buttonSizes.map((size) => (
          <View key={size} style={row}>
            <ButtonV45.Primary size={size} icon="iconAdd" onPress={press}>
              {size}
            </ButtonV45.Primary>
            <IconButtonComponent size={size} icon="iconAdd" aria-label="Add" onPress={press} />
            <IconButtonComponent.Tertiary size={size} icon="iconAdd" aria-label="Add" onPress={press} />
          </View>
        ))}
        {(['Primary', 'Secondary', 'Neutral', 'Success', 'Danger'] as const).map((variant) => {
          const Variant = Button[variant];
          return (
            <View key={variant} style={row}>
              <Variant onPress={press}>{variant}</Variant>
              <Variant type="ghost" onPress={press}>
                Ghost
              </Variant>
              <Variant loading>Loading</Variant>
              <Variant disabled>Disabled</Variant>
            </View>
          );
        })}
        <Button.Raise useI18n={false} icon="iconAdd" onPress={press}>
          Raise
        </Button.Raise>
      </Section>
      <Section title="Text">
        {(Object.keys(textVariants) as TextVariant[]).map((variant) => (
          <TextComponentV45 key={variant} variant={variant} numberOfLines={1}>
            {`${variant} Cộng đồng Việt`}
          </TextComponentV45>
        ))}
        <TextComponent variant="code">code</TextComponent>
      </Section>
      <Section title="Colours">
        <View style={tw('flex-row flex-wrap')}>
          {Object.entries(colorTokens).map(([name, color]) => (
            <Swatch key={name} name={name} color={color} />
          ))}
          {Object.entries(colorPalette).flatMap(([family, steps]) =>
            typeof steps === 'string'
              ? [<Swatch key={family} name={family} color={steps} />]
              : Object.entries(steps).map(([step, color]) => (
                  <Swatch key={family + step} name={`${family} ${step}`} color={color} />
                )),
          )}
        </View>
      </Section>
      <Section title="Shadows">
        <View style={[row, tw('gap-large')]}>
          {Object.entries(shadowTokens).map(([name, shadow]) => (
            <View
              key={name}
              style={[tw('p-base rounded-base bg-colorBackgroundPrimary'), shadowStyle(shadow)]}
            >
              <TextComponentV45 variant="bodyXSRegular">{name}</TextComponentV45>
            </View>
          ))}
        </View>
      </Section>
      <Section title={`${icons.length} icons`}>
        <Icons isDark={false} />
        <Icons isDark />
      </Section>
      <Section title="Pictures">
        <View style={row}>
          {Object.entries(imageRegistry).map(([name, source]) => (
            <Image
              key={name}
              source={source}
              accessibilityLabel={name}
              contentFit="contain"
              style={{ width: 80, height: 80 }}
            />
          ))}
        </View>
      </Section>
    </ScrollView>
  );
}
