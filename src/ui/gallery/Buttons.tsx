import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Theme } from '../../theme/Theme';
import { DefaultButton } from '../buttons/DefaultButton';
import { IconButton } from '../buttons/IconButton';
import { PriceButton } from '../buttons/PriceButton';
import { RaisedButton } from '../buttons/RaisedButton';
import { SimpleButton } from '../buttons/SimpleButton';
import { TextButton } from '../buttons/TextButton';
import { TopLeftCloseButton } from '../buttons/TopLeftCloseButton';
import { Checkbox } from '../widgets/Checkbox';
import { Group } from './Group';

export function Buttons() {
  const [disabled, setDisabled] = useState(false);
  const [loading, setLoading] = useState(false);
  const press = () => undefined;
  const state = { disabled, loading, onPress: press };
  return (
    <Group title="Кнопки">
      <View style={styles.row}>
        <Checkbox label="Выключены" checked={disabled} onChange={setDisabled} />
        <Checkbox label="Загрузка" checked={loading} onChange={setLoading} />
      </View>
      <PriceButton {...state} label="В корзину" price={1500} />
      <PriceButton {...state} label="В корзину" price={1500} discountPrice={1200} />
      <PriceButton {...state} label="Добавить" price={350} priceFrom />
      <PriceButton {...state} label="Обменять" price={120} isPoints />
      <PriceButton {...state} label="Продолжить" />
      <RaisedButton {...state} label="Оформить заказ" />
      <RaisedButton {...state} label="Корзина" iconName="ios-cart" />
      <View style={styles.row}>
        <RaisedButton {...state} label="Контур" outline />
        <RaisedButton {...state} label="Плоская" flat />
        <RaisedButton {...state} label="Как есть" lowerCase />
      </View>
      <DefaultButton {...state} label="Выбрать на карте" />
      <View style={styles.row}>
        <DefaultButton {...state} label="Рамка" bordered />
        <DefaultButton {...state} label="Без фона" outline />
        <DefaultButton {...state} label="Малая" small />
        <DefaultButton label="Без действия" />
      </View>
      <SimpleButton label="Войти по QR-коду" iconName="qr-code" disabled={disabled} onPress={press} />
      <View style={styles.row}>
        <TextButton label="Изменить" disabled={disabled} onPress={press} />
        <IconButton iconName="ios-close" accessibilityLabel="Закрыть" disabled={disabled} onPress={press} />
        <IconButton
          iconName="ios-add"
          iconSize={24}
          containerSize={40}
          iconColor={Theme.uiColors.onButton}
          backgroundColor={Theme.uiColors.button}
          accessibilityLabel="Добавить"
          disabled={disabled}
          onPress={press}
        />
        <View style={styles.corner}>
          <TopLeftCloseButton ignoreInsets disabled={disabled} onPress={press} />
        </View>
      </View>
    </Group>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: Theme.sizes.padding },
  corner: { width: 60, height: 60 },
});
