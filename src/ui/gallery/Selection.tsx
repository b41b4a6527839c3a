import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Theme } from '../../theme/Theme';
import { CardView } from '../widgets/CardView';
import { Checkbox } from '../widgets/Checkbox';
import { CountButton } from '../widgets/CountButton';
import { NumberSlider } from '../widgets/NumberSlider';
import { SelectInput } from '../widgets/SelectInput';
import { SliderSelect } from '../widgets/SliderSelect';
import { Group } from './Group';

const orderTypes = [
  { data: 0, value: 'Доставка' },
  { data: 1, value: 'Самовывоз' },
  { data: 2, value: 'В зале', disabled: true, errorMessage: 'Сейчас столики не обслуживаются' },
];

const sizes = [
  { label: '25 см', data: 's' },
  { label: '30 см', data: 'm' },
  { label: '35 см', data: 'l' },
  { label: '40 см', data: 'xl' },
];

const { dark } = Theme.images.payments;
const payments = [
  { value: 1, label: 'Наличными', icon: dark.cash },
  { value: 2, label: 'Картой при получении', icon: dark.card },
  { value: 3, label: 'Онлайн', icon: dark.online },
];

const halls = Array.from({ length: 20 }, (_, index) => ({ value: index, label: `Столик ${index + 1}` }));

const options = [
  { value: 'a', label: 'Маленькая порция', description: '250 ₽' },
  { value: 'b', label: 'Большая порция', description: '390 ₽' },
];

export function Selection() {
  const [orderType, setOrderType] = useState<number | undefined>(0);
  const [size, setSize] = useState<string | undefined>('m');
  const [callback, setCallback] = useState<boolean | undefined | null>(null);
  const [checked, setChecked] = useState(true);
  const [count, setCount] = useState(2);
  const [points, setPoints] = useState(100);
  const [payment, setPayment] = useState<number>();
  const [hall, setHall] = useState(0);
  const [option, setOption] = useState('a');
  return (
    <Group title="Выбор">
      <SliderSelect items={orderTypes} selected={orderType} onChange={setOrderType} />
      <SliderSelect items={sizes} selected={size} onChange={setSize} />
      <SliderSelect
        items={[
          { data: false, value: 'Не перезванивать' },
          { data: true, value: 'Перезвонить' },
        ]}
        selected={callback}
        disableAutoSelect
        onChange={setCallback}
      />
      <View style={styles.row}>
        <Checkbox label="Приготовить быстрее" checked={checked} onChange={setChecked} />
        <Checkbox label="Недоступно" disabled onChange={setChecked} />
      </View>
      <View style={styles.row}>
        <CountButton changeable count={count} limit={5} debounce={400} onDebounce={setCount} />
        <CountButton changeable loading count={count} onDebounce={setCount} />
        <CountButton count={count} onDebounce={setCount} />
      </View>
      <NumberSlider name="Баллы" value={points} max={250} onChange={setPoints} />
      <NumberSlider name="Недоступно" disabled value={100} max={250} onChange={setPoints} />
      <CardView>
        <SelectInput
          title="Способ оплаты"
          placeholder="Выберите способ оплаты"
          data={payments}
          value={payment}
          onValueSelected={setPayment}
          rightButtonText="ИЗМЕНИТЬ"
          noDivider
          payments
        />
      </CardView>
      <CardView>
        <SelectInput data={halls} value={hall} onValueSelected={setHall} withLeftPadding noDivider />
      </CardView>
      <CardView>
        <SelectInput
          data={options}
          value={option}
          onValueSelected={setOption}
          priceModified={{ b: 350 }}
          withLeftPadding
          noDivider
        />
      </CardView>
      <SelectInput singleSliderItem data={options} value={option} rightButtonText="Ещё 2" />
    </Group>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: Theme.sizes.padding },
});
