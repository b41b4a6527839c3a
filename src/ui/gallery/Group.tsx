import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Theme } from '../../theme/Theme';

/** A titled part of the gallery. */
export function Group({ title, children }: { title: string; children: ReactNode }) {
  return (
    <View style={styles.group}>
      <Text role="heading" style={styles.title}>
        {title}
      </Text>
      {children}
    </View>
  );
}

const { fonts, sizes } = Theme;

const styles = StyleSheet.create({
  group: { gap: sizes.padding },
  title: fonts.bigTitle,
});
