import { type ReactNode, useRef, useState } from 'react';
import { Animated, Modal, StyleSheet, Text, View } from 'react-native';
import { screenSize } from '../../platform/screenSize';
import { Theme } from '../../theme/Theme';
import { DefaultButton } from '../buttons/DefaultButton';
import { ModalBottomSheet } from '../sheets/ModalBottomSheet';
import { PullDownModal } from '../sheets/PullDownModal';
import type { SelectRow } from '../sheets/SelectItem';
import { CLOSED, Sheet, type SheetHandle } from '../sheets/Sheet';
import { type SheetContentProps, SimpleSelectBottomSheet } from '../sheets/SimpleSelectBottomSheet';
import { TextField } from '../text/TextField';
import { Group } from './Group';

const restaurants = ['Казань, Баумана', 'Казань, Чистопольская', 'Иннополис', 'Зеленодольск', 'Альметьевск'];

const rows: SelectRow[] = restaurants.map((label, value) => ({
  label,
  value,
  disabled: value === 3,
  rightComponent: value === 0 ? () => <Text style={Theme.fonts.price}>350 ₽</Text> : undefined,
}));

const manyRows: SelectRow[] = Array.from({ length: 30 }, (_, value) => ({
  label: `Строка ${value + 1}`,
  value,
}));

export function Sheets() {
  const [open, setOpen] = useState<string>();
  const [chosen, setChosen] = useState<SelectRow['value']>();
  const close = () => setOpen(undefined);
  const sheet = { navigation: { goBack: close }, onSelect: setChosen };
  const overlays: Record<string, ReactNode> = {
    Список: <SimpleSelectBottomSheet {...sheet} title="Выберите ресторан:" items={rows} />,
    'Длинный список': (
      <SimpleSelectBottomSheet {...sheet} title="Строки" items={manyRows} closeButton="Готово" />
    ),
    'Без выхода': <SimpleSelectBottomSheet {...sheet} title="Выберите ресторан:" items={rows} fixed />,
    'Своё содержимое': (
      <SimpleSelectBottomSheet {...sheet} title="Промокод" description="Скидка" CustomView={OwnContent} />
    ),
    Ступени: <Steps onClose={close} />,
  };
  return (
    <Group title="Листы">
      <View style={styles.row}>
        {[...Object.keys(overlays), 'Панель', 'Выдвижная'].map((name) => (
          <DefaultButton key={name} label={name} bordered small onPress={() => setOpen(name)} />
        ))}
      </View>
      <Text style={Theme.fonts.caption}>{`Выбрано: ${chosen ?? '—'}`}</Text>
      <Modal transparent visible={open !== undefined && open in overlays}>
        {open && overlays[open]}
      </Modal>
      <ModalBottomSheet
        isVisible={open === 'Панель'}
        closeModal={close}
        title="Время доставки"
        showCloseButton
      >
        <OwnField />
      </ModalBottomSheet>
      <PullDownModal
        isVisible={open === 'Выдвижная'}
        swipable
        showCloseButton
        onBackdropPress={close}
        onSwipeComplete={close}
      >
        <OwnContent />
      </PullDownModal>
    </Group>
  );
}

function OwnContent({ onComplete, onLayout }: Partial<SheetContentProps>) {
  return (
    <View onLayout={onLayout} style={styles.own}>
      <Text style={Theme.fonts.description}>
        Курьер привезёт заказ за 40 минут. Если вы торопитесь, выберите самовывоз: он готов через 20.
      </Text>
      {onComplete && <DefaultButton label="Понятно" onPress={onComplete} />}
    </View>
  );
}

/** Opens half-way. What it says further down comes into view with its way up. */
function Steps({ onClose }: { onClose: () => void }) {
  const [position] = useState(() => new Animated.Value(screenSize().height));
  const sheet = useRef<SheetHandle>(null);
  const opacity = position.interpolate({ inputRange: [0, 160], outputRange: [1, 0], extrapolate: 'clamp' });
  return (
    <Sheet
      ref={sheet}
      position={position}
      snapPoints={[320, 160, 0]}
      onBackdropPress={() => sheet.current?.snapTo(CLOSED)}
      onSnap={(index) => index === CLOSED && onClose()}
      panelStyle={styles.steps}
    >
      <View style={styles.own}>
        <DefaultButton label="Выше" onPress={() => sheet.current?.snapTo(2)} />
        <Animated.Text style={[Theme.fonts.description, { opacity }]}>
          Теперь лист открыт целиком.
        </Animated.Text>
      </View>
    </Sheet>
  );
}

function OwnField() {
  const [text, setText] = useState('');
  return (
    <View style={styles.own}>
      <TextField autofocus label="Комментарий" value={text} onChangeText={setText} />
    </View>
  );
}

const { sizes, uiColors } = Theme;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: sizes.halfPadding },
  steps: { height: 320, backgroundColor: uiColors.card },
  own: { padding: sizes.padding, gap: sizes.padding },
});
