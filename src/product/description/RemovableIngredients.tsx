import { type Ref, useImperativeHandle, useState } from 'react';
import { Animated, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import type { RemovableIngredient } from '../../menu/types';
import { Theme } from '../../theme/Theme';
import { useLevel } from '../../ui/animations';
import { PressSurface } from '../../ui/buttons/PressSurface';
import { Icon } from '../../ui/widgets/Icon';

export interface RemovableIngredientsHandle {
  /** The modifiers that take away what the guest has struck out, in the order of striking. */
  getRemovedModifiers: () => readonly string[];
}

interface RemovableIngredientsProps {
  ref?: Ref<RemovableIngredientsHandle>;
  ingredients?: readonly RemovableIngredient[];
  style?: StyleProp<ViewStyle>;
}

/** A composition from which the guest strikes out what he doesn't want. */
export function RemovableIngredients({ ref, ingredients = [], style }: RemovableIngredientsProps) {
  const [removed, setRemoved] = useState<readonly string[]>([]);
  useImperativeHandle(
    ref,
    () => ({
      // The menu may have been read again since.
      getRemovedModifiers: () =>
        removed.filter((id) => ingredients.some(({ ModifierId }) => ModifierId === id)),
    }),
    [removed, ingredients],
  );

  const toggle = (id: string) =>
    setRemoved((ids) => (ids.includes(id) ? ids.filter((other) => other !== id) : [...ids, id]));
  return (
    <View style={[styles.row, style]}>
      {ingredients.map(({ ModifierId: id, Title, Delimiter }, index) => {
        const title = Title.replace(/\r?\n/g, ' ').trim();
        // A composition never changes its order, and may name a thing twice.
        const key = `${index} ${title}`;
        return id ? (
          <Ingredient
            key={key}
            title={title}
            delimiter={Delimiter}
            isRemoved={removed.includes(id)}
            onPress={() => toggle(id)}
          />
        ) : (
          <Words key={key} text={`${title}${Delimiter}`} />
        );
      })}
    </View>
  );
}

/** Each word is a text of its own, so that the row can break between any two. */
const Words = ({ text }: { text: string }) =>
  text.split(' ').map((word, index) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: the words stay where they are
    <Text key={index} style={styles.text}>{`${word} `}</Text>
  ));

interface IngredientProps {
  title: string;
  delimiter: string;
  isRemoved: boolean;
  onPress: () => void;
}

function Ingredient({ title, delimiter, isRemoved, onPress }: IngredientProps) {
  const level = useLevel(isRemoved);
  const between = <Value extends string | number>(kept: Value, removed: Value) =>
    level.interpolate({ inputRange: [0, 1], outputRange: [kept, removed] as string[] | number[] });
  return (
    <PressSurface
      hitSlop={1}
      role="checkbox"
      checked={!isRemoved}
      onPress={onPress}
      style={styles.ingredient}
    >
      <Animated.Text
        style={[
          styles.text,
          { color: between(fonts.description.color, fonts.title.color) },
          { textDecorationLine: isRemoved ? 'line-through' : 'underline' },
        ]}
      >
        {title}
      </Animated.Text>
      <Animated.View
        style={[
          styles.cross,
          { opacity: between(0.5, 1), transform: [{ rotate: between('0deg', '45deg') }] },
        ]}
      >
        <Icon name="close-circle-outline" size={16} color={fonts.description.color} />
      </Animated.View>
      <Text style={styles.text}>{`${delimiter} `}</Text>
    </PressSurface>
  );
}

const { fonts } = Theme;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap' },
  ingredient: { flexDirection: 'row', alignItems: 'center' },
  text: { ...fonts.description, fontSize: 16, lineHeight: 24, fontWeight: '400' },
  cross: { marginLeft: 2 },
});
