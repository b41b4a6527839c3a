import { useMemo } from 'react';
import { FlatList, StyleSheet, Text, View } from 'react-native';
import { messageOf } from '../core/outsideData';
import { ApplicationNavigationService } from '../navigation/ApplicationNavigationService';
import { RouteNames } from '../navigation/routeNames';
import type { ScreenProps } from '../navigation/routeParams';
import { Theme } from '../theme/Theme';
import { MenuItem } from '../ui/widgets/MenuItem';
import { type JsonRow, jsonRows } from './jsonRows';
import { ValueRow } from './ValueRow';

/** One level of any record. Records in it open on a screen of their own. */
export function DebugJson({ navigation, route }: ScreenProps<'DEBUG_JSON'>) {
  const json = route.params?.json;
  const { rows, failure } = useMemo(() => readRows(json), [json]);
  const { push } = useMemo(() => new ApplicationNavigationService(navigation, route), [navigation, route]);

  if (!rows) {
    return (
      <View style={styles.failure}>
        <Text style={Theme.fonts.title}>{json === undefined ? '' : String(json)}</Text>
        <Text style={Theme.fonts.title}>{`Error: ${failure}`}</Text>
      </View>
    );
  }
  return (
    <FlatList
      data={rows}
      keyExtractor={(row) => row.key}
      renderItem={({ item }) =>
        'json' in item ? (
          <MenuItem
            label={item.label}
            withLeftPadding
            onPress={() => push(RouteNames.DEBUG_JSON, { json: item.json })}
          />
        ) : (
          <ValueRow title={item.key} text={item.text}>
            {item.text.startsWith('#') && <ColorCheck color={item.text} />}
          </ValueRow>
        )
      }
      style={styles.list}
    />
  );
}

function readRows(json: unknown): { rows?: readonly JsonRow[]; failure?: string } {
  try {
    return { rows: jsonRows(json) };
  } catch (error) {
    return { failure: messageOf(error) };
  }
}

/** "#", and two digits each for red, green and blue. */
const COLOR_LENGTH = 7;

function ColorCheck({ color }: { color: string }) {
  if (color.length === COLOR_LENGTH) {
    return <View testID="swatch" style={[styles.swatch, { backgroundColor: color }]} />;
  }
  return (
    <View style={styles.wrongColor}>
      <Text style={Theme.fonts.error}>Неверный формат цвета</Text>
      <Text style={Theme.fonts.error}>Должно быть 6 символов цвета</Text>
    </View>
  );
}

const { fonts, sizes, uiColors } = Theme;

const styles = StyleSheet.create({
  list: { flex: 1, backgroundColor: uiColors.card },
  failure: { flex: 1, padding: sizes.padding, gap: sizes.padding, backgroundColor: uiColors.card },
  swatch: {
    width: 20,
    height: 20,
    borderRadius: 6,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: fonts.caption.color,
  },
  wrongColor: { width: '100%' },
});
