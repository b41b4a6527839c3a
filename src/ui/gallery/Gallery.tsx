import { ScrollView, StyleSheet } from 'react-native';
import { Theme } from '../../theme/Theme';
import { Buttons } from './Buttons';
import { Cards } from './Cards';
import { FormsPage } from './FormsPage';
import { LongList } from './LongList';
import { Selection } from './Selection';
import { Sheets } from './Sheets';
import { TextFields } from './TextFields';

/** The interface kit in all its states, for the eyes of developers. It needs the store around it. */
export function Gallery() {
  return (
    <ScrollView style={styles.screen} contentContainerStyle={styles.content}>
      <Buttons />
      <Selection />
      <Sheets />
      <TextFields />
      <FormsPage />
      <Cards />
      <LongList />
    </ScrollView>
  );
}

const { colors, sizes } = Theme;

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.background },
  content: { padding: sizes.padding, gap: 2 * sizes.padding },
});
