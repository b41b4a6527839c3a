import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { answerInTime } from '../../core/server/answerInTime';
import { getEnums } from '../../store/application/thunks';
import { useAppDispatch } from '../../store/hooks';
import { Theme } from '../../theme/Theme';
import { DefaultButton } from '../../ui/buttons/DefaultButton';
import { Loader } from '../../ui/widgets/Loader';

/** Stands where the guest would choose how he pays, until the server has said what it calls the ways to pay. */
export function PaymentTypesLoader() {
  const dispatch = useAppDispatch();
  const [isLoading, setIsLoading] = useState(true);
  const load = async () => {
    setIsLoading(true);
    await answerInTime(dispatch(getEnums())).catch(() => undefined);
    setIsLoading(false);
  };
  const loadFirst = useEffectEvent(load);
  useEffect(() => {
    loadFirst();
  }, []);

  const { basic, warnings } = Theme.dictionary;
  return (
    <View style={styles.panel}>
      {isLoading ? (
        <Loader />
      ) : (
        <>
          <Text style={styles.text}>{warnings.networkRequestError}</Text>
          <DefaultButton label={basic.onceMore} onPress={load} />
        </>
      )}
    </View>
  );
}

const { fonts, lightTheme, sizes, uiColors } = Theme;

const styles = StyleSheet.create({
  panel: {
    minHeight: 120,
    justifyContent: 'center',
    gap: sizes.padding,
    padding: sizes.padding,
    backgroundColor: lightTheme ? uiColors.card : uiColors.bottomBar,
  },
  text: { ...fonts.description, textAlign: 'center' },
});
