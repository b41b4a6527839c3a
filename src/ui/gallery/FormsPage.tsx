import { useState } from 'react';
import { Modal, View } from 'react-native';
import type { ScreenProps } from '../../navigation/routeParams';
import { BirthdayInput } from '../forms/BirthdayInput';
import { getEmailInput, getPhoneInput } from '../forms/contactFields';
import { Divider } from '../forms/Divider';
import type { Form, FormValues } from '../forms/FormField';
import { FormItem } from '../forms/FormItem';
import { FormScreen } from '../forms/FormScreen';
import { nameValidator } from '../forms/fieldValidators';
import { Switch } from '../forms/Switch';
import { withValues } from '../forms/withValues';
import { Group } from './Group';

const fields: Form = {
  phone: { ...getPhoneInput({ index: 0 }), autoFocus: true },
  name: {
    name: 'name',
    index: 1,
    label: 'Имя',
    placeholder: 'Ваше имя',
    required: true,
    validator: nameValidator,
    returnKeyType: 'next',
    nextInput: 'email',
  },
  email: getEmailInput({ index: 2, nextInput: 'city', returnKeyType: 'next' }),
  city: {
    name: 'city',
    index: 3,
    label: 'Город',
    required: true,
    select: true,
    values: { k: 'Казань', i: 'Иннополис', z: 'Зеленодольск' },
  },
  birthday: { name: 'birthday', index: 4, label: 'Дата рождения', component: BirthdayInput },
  rating: {
    name: 'rating',
    index: 5,
    label: 'Ваша оценка',
    placeholder: 'Укажите Вашу оценку',
    select: true,
    hideSearch: true,
    values: { 2: 'Плохо', 3: 'Нормально', 4: 'Хорошо', 5: 'Отлично' },
  },
  text: { name: 'text', index: 6, label: 'Текст отзыва', required: true, multiline: true, numberOfLines: 3 },
  locked: {
    name: 'locked',
    index: 7,
    label: 'Ресторан',
    value: 'На Баумана',
    editable: false,
    buttonDisabled: true,
  },
};

/** A form, and the rows that show what is in it. */
export function FormsPage() {
  const [form, setForm] = useState(fields);
  const [isOpen, setIsOpen] = useState(false);
  const [isOn, setIsOn] = useState(true);
  const close = () => setIsOpen(false);
  const saveForm = (values: FormValues) => setForm(withValues(form, values));
  // All that a form asks of the navigator.
  const navigation = { goBack: close, addListener: () => () => {} } as unknown;
  return (
    <Group title="Формы">
      <View>
        {Object.values(form).map((field, index) => (
          <View key={field.name}>
            <FormItem
              item={field}
              animationIndex={index + 1}
              borderTop={index === 0}
              onPress={() => setIsOpen(true)}
            />
            <Divider />
          </View>
        ))}
        <Switch label="Получать письма о новинках" value={isOn} onValueChange={setIsOn} />
      </View>
      <Modal visible={isOpen} onRequestClose={close}>
        <FormScreen
          navigation={navigation as ScreenProps<'Form'>['navigation']}
          route={{ key: 'Form', name: 'Form', params: { form, saveForm } }}
        />
      </Modal>
    </Group>
  );
}
