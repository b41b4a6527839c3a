import { StyleSheet, Text, View } from 'react-native';
import { useWindowSize } from '../../platform/screenSize';
import { Theme } from '../../theme/Theme';
import { TextButton } from '../buttons/TextButton';
import { HorizontalSlider } from '../lists/HorizontalSlider';
import { BaseInfoComponent } from '../widgets/BaseInfoComponent';
import { CardView } from '../widgets/CardView';
import { ErrorScreen } from '../widgets/ErrorScreen';
import { Icon } from '../widgets/Icon';
import { Image } from '../widgets/Image';
import { Info } from '../widgets/Info';
import { InfoRow } from '../widgets/InfoRow';
import { ListItem } from '../widgets/ListItem';
import { Loader } from '../widgets/Loader';
import { MenuItem } from '../widgets/MenuItem';
import { SectionTitle } from '../widgets/SectionTitle';
import { StaticImage } from '../widgets/StaticImage';
import { Group } from './Group';

const press = () => undefined;

export function Cards() {
  return (
    <Group title="Карточки и строки">
      <SectionTitle title="Акции" icon="ios-pricetag" showAllButton onShowAllPress={press} />
      <Info
        message="Войдите, чтобы сохранить адреса и видеть их на всех устройствах"
        onSuccessPress={press}
      />
      <BaseInfoComponent label="Время приготовления" text="35 минут" iconName="ios-time" />
      <BaseInfoComponent error text="Сумма заказа меньше минимальной: добавьте блюд ещё на 250 ₽" />
      <BaseInfoComponent
        text="Есть промокод?"
        iconName="ios-pricetag"
        rightButtonComponent={<TextButton label="Ввести" onPress={press} style={styles.aside} />}
      />
      <CardView contentStyle={styles.inner}>
        <InfoRow title="Сумма" value="1 250 ₽" />
        <InfoRow title="Доставка" value="бесплатно" />
        <InfoRow title="Баллы" loading />
        <InfoRow
          noDash
          title="Адрес"
          value="г. Казань, улица Баумана, дом 44/8, подъезд 2, этаж 5, квартира 61"
        />
      </CardView>
      <CardView cardBorder={{ width: 1, color: Theme.uiColors.button }}>
        <MenuItem label="Избранное" iconName="bookmark-outline" badgeCount={3} onPress={press} />
        <MenuItem
          label="Настройки"
          description="Уведомления, язык и данные"
          iconName="cog-outline"
          onPress={press}
        />
        <MenuItem
          label="Казань"
          labelProperty="Город"
          rightButtonText="Изменить"
          withLeftPadding
          noDivider
          onPress={press}
        />
      </CardView>
      <View style={styles.row}>
        <ListItem size={0.5} index={0} noBottomMargin width={0.8}>
          <CardView contentStyle={styles.inner}>
            <Text style={Theme.fonts.title}>Левая</Text>
          </CardView>
        </ListItem>
        <ListItem size={0.5} index={1} noBottomMargin width={0.8}>
          <CardView contentStyle={styles.inner}>
            <Text style={Theme.fonts.title}>Правая</Text>
          </CardView>
        </ListItem>
      </View>
      <Glyphs />
      <Pages />
      <View style={styles.error}>
        <ErrorScreen
          message="Не удалось загрузить корзину. Проверьте связь."
          onButtonPress={press}
          sosButton
        />
      </View>
    </Group>
  );
}

/** One of each family, old names among them, and one that no family has. */
const glyphs = [
  ['ios-warning'],
  ['ios-arrow-forward'],
  ['md-eye-off'],
  ['md-checkmark-circle-outline'],
  ['chevron-forward-outline'],
  ['truck-fast', 'community'],
  ['delete', 'material'],
  ['rouble', 'awesome'],
  ['pizza-slice', 'awesome5'],
  ['plus', 'Entypo'],
  ['x', 'feather'],
  ['no-such-glyph'],
] as const;

function Glyphs() {
  return (
    <View style={styles.row}>
      {glyphs.map(([name, type]) => (
        <Icon key={name} name={name} type={type} />
      ))}
      <StaticImage source={Theme.icons.contacts.phone} color={Theme.colors.accent} style={styles.picture} />
      <Image source={{}} style={styles.thumbnail} borderRadius={10} />
      <Image source={{ uri: '/upload/dishes/margherita.webp' }} style={styles.thumbnail} borderRadius={10} />
      <Loader size="small" style={styles.loader} />
      <Loader style={styles.loader} />
    </View>
  );
}

function Pages() {
  const width = useWindowSize().width - 2 * sizes.padding;
  return (
    <HorizontalSlider
      data={['Первая', 'Вторая', 'Третья']}
      keyExtractor={(title) => title}
      renderItem={(title) => (
        <View style={styles.page}>
          <Text style={Theme.fonts.title}>{title}</Text>
        </View>
      )}
      itemWidth={width - 2 * sizes.padding}
      snapToInterval={width - sizes.padding}
      decelerationRate="fast"
    />
  );
}

const { sizes, uiColors } = Theme;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: sizes.padding },
  inner: { padding: sizes.padding },
  aside: { padding: sizes.halfPadding },
  loader: { flexGrow: 0, flexBasis: 'auto' },
  picture: { width: 24, height: 24 },
  thumbnail: { width: 80, height: 60 },
  page: { height: 80, alignItems: 'center', justifyContent: 'center', backgroundColor: uiColors.card },
  error: { height: 420 },
});
