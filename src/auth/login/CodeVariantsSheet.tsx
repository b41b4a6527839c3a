import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { triggerLight } from '../../platform/haptics';
import { AuthVariants } from '../../store/enums';
import { getHexOpacity } from '../../theme/opacity';
import { Theme } from '../../theme/Theme';
import { DefaultButton } from '../../ui/buttons/DefaultButton';
import { PressSurface } from '../../ui/buttons/PressSurface';
import type { SheetContentProps } from '../../ui/sheets/SimpleSelectBottomSheet';
import { StaticImage } from '../../ui/widgets/StaticImage';

interface CodeVariantsSheetProps extends SheetContentProps {
  /** `AuthVariants` values. */
  offered: readonly number[];
  onChosen: (authVariant: number) => void;
}

/** The ways in which a restaurant sends codes. */
export function CodeVariantsSheet({ offered, onChosen, onComplete, onLayout }: CodeVariantsSheetProps) {
  const [selected, setSelected] = useState<number>(AuthVariants.Default);
  const submit = () => {
    onChosen(selected);
    onComplete();
  };
  return (
    <View onLayout={onLayout} style={styles.content}>
      <View role="radiogroup" aria-label={Theme.dictionary.auth.codeVariants.title} style={styles.tiles}>
        {offered.map((variant) => (
          <Tile
            key={variant}
            variant={variant}
            isSelected={variant === selected}
            onPress={() => {
              triggerLight();
              setSelected(variant);
            }}
          />
        ))}
      </View>
      <Text aria-live="polite" style={styles.description}>
        {variantTexts(selected)?.description}
      </Text>
      <DefaultButton
        label={Theme.dictionary.basic.nextStep}
        disabled={selected === AuthVariants.Default}
        onPress={submit}
      />
    </View>
  );
}

interface TileProps {
  variant: number;
  isSelected: boolean;
  onPress: () => void;
}

function Tile({ variant, isSelected, onPress }: TileProps) {
  const texts = variantTexts(variant);
  const color = isSelected ? uiColors.card : uiColors.onCard;
  return (
    <PressSurface
      role="radio"
      checked={isSelected}
      onPress={onPress}
      hitSlop={0}
      style={[styles.tile, isSelected && styles.selectedTile]}
    >
      <StaticImage source={texts?.icon} color={color} style={styles.icon} />
      <Text style={[styles.label, { color }]}>{texts?.label}</Text>
    </PressSurface>
  );
}

function variantTexts(variant: number) {
  const { codeVariants } = Theme.dictionary.auth;
  const { authVariants } = Theme.icons;
  switch (variant) {
    case AuthVariants.Sms:
      return { icon: authVariants.sms, label: codeVariants.sms, description: codeVariants.smsDescription };
    case AuthVariants.Flashcall:
      return { icon: authVariants.call, label: codeVariants.call, description: codeVariants.callDescription };
    case AuthVariants.Telegram:
      return {
        icon: authVariants.tg,
        label: codeVariants.telegram,
        description: codeVariants.telegramDescription,
      };
    default:
      return undefined;
  }
}

const { fonts, radius, sizes, uiColors } = Theme;

const styles = StyleSheet.create({
  content: { gap: sizes.padding, paddingHorizontal: sizes.padding, paddingBottom: sizes.padding },
  tiles: { flexDirection: 'row', gap: sizes.padding },
  tile: {
    flex: 1,
    alignItems: 'center',
    gap: sizes.halfPadding,
    paddingVertical: sizes.padding,
    borderRadius: radius.card,
    backgroundColor: getHexOpacity(uiColors.onCard, 5),
  },
  selectedTile: { backgroundColor: getHexOpacity(uiColors.onCard, 70) },
  icon: { width: 24, height: 24 },
  label: fonts.description,
  description: { ...fonts.description, minHeight: 4 * 18, color: uiColors.onCard },
});
