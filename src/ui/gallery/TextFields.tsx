import { useState } from 'react';
import { SelectTextField } from '../text/SelectTextField';
import type { Suggestion } from '../text/SuggestTextField';
import { TextField } from '../text/TextField';
import { CardView } from '../widgets/CardView';
import { Group } from './Group';

const streets = ['Баумана', 'Бутлерова', 'Большая Красная', 'Бондаренко', 'Братьев Касимовых', 'Бехтерева'];

const districts = ['Вахитовский', 'Приволжский', 'Советский'].map((value) => ({ key: value, value }));

export function TextFields() {
  const [street, setStreet] = useState('');
  const [house, setHouse] = useState('');
  const [phone, setPhone] = useState('');
  const [district, setDistrict] = useState<Suggestion>();
  const found = streets
    .filter((name) => street !== '' && name !== street && name.toLowerCase().startsWith(street.toLowerCase()))
    .map((value) => ({ key: value, value }));
  return (
    <Group title="Поля">
      <CardView contentStyle={{ padding: 15, gap: 15 }}>
        <TextField
          label="Улица"
          required
          value={street}
          onChangeText={setStreet}
          suggests={found}
          onSuggestPress={({ value }) => setStreet(value)}
        />
        <TextField label="Подъезд" minLength={3} value={house} onChangeText={setHouse} />
        <TextField
          label="Телефон"
          prefix="+7"
          focusPlaceholder="999 123-45-67"
          keyboardType="phone-pad"
          value={phone}
          onChangeText={setPhone}
        />
        <TextField label="Город" disabled value="Казань" rightIcon="caret-down" />
        <SelectTextField
          label="Район"
          required
          selectItems={districts}
          selectedItem={district}
          onItemSelect={setDistrict}
        />
      </CardView>
    </Group>
  );
}
