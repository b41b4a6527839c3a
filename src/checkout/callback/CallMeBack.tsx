import { StyleSheet, Text, View } from 'react-native';
import { AppConfigService } from '../../core/AppConfigService';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { Theme } from '../../theme/Theme';
import { SliderSelect } from '../../ui/widgets/SliderSelect';
import { callbackStateChangingSelector, callbackStateSelector } from '../selectors';
import { changeCallbackState } from './thunks';

/** The answers, in the restaurant's own words where it has any. */
function getCallbackValuesForInput() {
  const { negative, positive } = AppConfigService.getInstance().customCallback;
  return [
    { value: negative, data: false },
    { value: positive, data: true },
  ];
}

/** Asks whether the restaurant should call before it cooks. */
export function CallMeBack() {
  const dispatch = useAppDispatch();
  const chosen = useAppSelector(callbackStateSelector);
  const isChanging = useAppSelector(callbackStateChangingSelector);
  // An answer that the restaurant hasn't taken can be given again.
  const isTaken = useAppSelector((state) => state.order.callbackEnabled);
  const config = AppConfigService.getInstance();
  const { title } = config.customCallback;
  const backgroundColor = config.callbackMeActiveBackgroundColor;

  const choose = (isWanted = false) => {
    if (!isChanging && (isWanted !== chosen || !isTaken)) dispatch(changeCallbackState(isWanted));
  };
  return (
    <View style={styles.block}>
      {/* A restaurant that wants no title sends a blank. */}
      {title.length > 1 && <Text style={styles.title}>{title}</Text>}
      <SliderSelect
        items={getCallbackValuesForInput()}
        selected={chosen}
        disableAutoSelect
        onChange={choose}
        activeTextColor={config.callbackMeActiveTextColor}
        sliderStyle={backgroundColor ? { backgroundColor } : undefined}
      />
    </View>
  );
}

const { fonts, sizes } = Theme;

const styles = StyleSheet.create({
  block: { paddingTop: sizes.padding, paddingHorizontal: sizes.padding },
  title: { ...fonts.description, marginBottom: sizes.halfPadding },
});
