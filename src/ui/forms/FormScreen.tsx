import { createRef, type ReactNode } from 'react';
import { Animated, Platform, ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import type { ScreenProps } from '../../navigation/routeParams';
import { alert } from '../../platform/alert';
import { setCovered } from '../../platform/focus';
import { dismissKeyboard, onKeyboardHidden, onKeyboardShown } from '../../platform/keyboard';
import { Theme } from '../../theme/Theme';
import { ApplicationScreen } from '../screens/ApplicationScreen';
import { collectValues, findComplaint, inOrder } from './examination';
import { FieldLift } from './FieldLift';
import type { FieldHandle, FieldProps, Form, FormField, SelectOptions } from './FormField';
import { type FormActions, FormFieldView } from './FormFieldView';
import { FormHeader, HEADER_HEIGHT } from './FormHeader';
import {
  CLOSE_SELECT_ANIMATION_DELAY,
  CLOSE_SELECT_ANIMATION_DURATION,
  type FormSelectHandle,
  FormSelectView,
} from './FormSelectView';
import { keyboardDismissMode } from './keyboardDismissal';

interface OpenList {
  name: string;
  options: SelectOptions;
  /** Where the field stood on the screen. */
  inputY?: number;
}

interface FormScreenState {
  /** A changed field is another object; all others stay the same. */
  data: Form;
  list?: OpenList;
  /** The header's button leaves the list and not the form. */
  showHeaderCloseSelectButton: boolean;
}

/** Several fields may lose their values at the same time; they change together after this time, in ms. */
const RESET_DELAY = 10;

/** Lets the guest fill in a form, and gives it back when everything in it is right. */
export class FormScreen extends ApplicationScreen<ScreenProps<'Form'>, FormScreenState> {
  override androidBackPressHandlerAsGoBack = true;

  override state: FormScreenState = {
    data: this.getScreenOptions().form,
    showHeaderCloseSelectButton: false,
  };

  private readonly names = inOrder(this.getScreenOptions().form).map(({ name }) => name);
  private readonly handles = new Map<string, FieldHandle>();
  private readonly lift = new FieldLift(this.names);
  private openList: FormSelectHandle | null = null;
  private focusedInput?: string;
  private readonly fieldsView = createRef<View>();

  private resetNames?: Set<string>;
  private readonly timers = new Set<ReturnType<typeof setTimeout>>();
  private stopKeyboard: (() => void)[] = [];

  override screenDidMount(): void {
    // Android makes the screen smaller, a browser scrolls by itself.
    if (Platform.OS !== 'ios') return;
    this.stopKeyboard = [
      onKeyboardShown(({ height }) => this.lift.setKeyboard(height)),
      onKeyboardHidden(() => this.lift.setKeyboard(0)),
    ];
  }

  override screenWillUnmount(): void {
    for (const stop of this.stopKeyboard) stop();
    for (const timer of this.timers) clearTimeout(timer);
  }

  private later(work: () => void, delay: number): void {
    const timer = setTimeout(() => {
      this.timers.delete(timer);
      work();
    }, delay);
    this.timers.add(timer);
  }

  /** As the header's button: an open list goes first, and what the guest has filled in stays. */
  override androidBackPressHandler(): boolean {
    const { list, showHeaderCloseSelectButton } = this.state;
    if (!list) return super.androidBackPressHandler();
    if (showHeaderCloseSelectButton) this.closeSelect();
    return true;
  }

  // What the fields report

  private changeField(name: string, change: Partial<FormField>): void {
    this.setState(({ data }) => {
      const field = data[name];
      return field ? { data: { ...data, [name]: { ...field, ...change } } } : null;
    });
  }

  onValueChange: FieldProps['onValueChange'] = (name, value) => {
    const isChoice = typeof value !== 'string';
    this.changeField(name, isChoice ? { id: value?.id || null, value: value?.value || null } : { value });
  };

  onResetValue = (name: string): void => {
    if (this.resetNames) {
      this.resetNames.add(name);
      return;
    }
    const names = new Set([name]);
    this.resetNames = names;
    this.later(() => {
      this.resetNames = undefined;
      for (const each of names) {
        this.changeField(each, this.state.data[each]?.select ? { id: null, value: null } : { value: null });
      }
    }, RESET_DELAY);
  };

  onSelect = (name: string, id: string, label: string): void => {
    this.changeField(name, { id, value: label });
    this.removeList();
  };

  private readonly actions: FormActions = {
    onValueChange: this.onValueChange,
    onResetValue: this.onResetValue,
    onAutoSelect: (name, id, value) => this.changeField(name, { id, value }),
    onRequiredChange: (name, required) => this.changeField(name, { required }),
    onFocus: (name, options) => {
      if (options) this.onSelectInFocus(name, options);
      else if (!this.state.data[name]?.select) this.onTextFocus(name);
    },
    onBlur: () => {
      this.focusedInput = undefined;
      this.lift.focus(undefined);
    },
    keepHandle: (name, handle) => {
      if (handle) this.handles.set(name, handle);
      else this.handles.delete(name);
    },
    keepPosition: (name, position) => this.lift.setPosition(name, position),
    focusField: (name) => this.handles.get(name)?.focus(),
  };

  private onTextFocus(name: string): void {
    this.focusedInput = name;
    this.lift.focus(name);
  }

  // Lists

  onSelectInFocus(name: string, options: SelectOptions): void {
    setCovered(this.fieldsView.current, true);
    this.setState({
      list: { name, options, inputY: this.lift.topOf(name) },
      showHeaderCloseSelectButton: true,
    });
  }

  private readonly showClose = () => this.setState({ showHeaderCloseSelectButton: false });

  closeSelect = (): void => {
    this.openList?.closeSelect();
    this.showClose();
    this.later(() => this.removeList(), CLOSE_SELECT_ANIMATION_DURATION + CLOSE_SELECT_ANIMATION_DELAY);
  };

  private removeList(): void {
    const { list } = this.state;
    this.setState({ list: undefined }, () => {
      setCovered(this.fieldsView.current, false);
      if (list) this.handles.get(list.name)?.regainFocus?.();
    });
  }

  // Saving

  onSaveFormPress = (): void => {
    if (this.focusedInput) this.handles.get(this.focusedInput)?.settle?.();
    // After what has just been reported.
    this.setState(null, () => this.examine());
  };

  private examine(): void {
    const { data } = this.state;
    const complaint = findComplaint(data);
    if (complaint?.message !== undefined) this._showValidatorError(complaint.field.name, complaint.message);
    else if (complaint) this._showRequiredAlert(complaint.field.name);
    else {
      const { saveForm } = this.getScreenOptions();
      if (!saveForm) return;
      saveForm(collectValues(data));
      this.goBack();
    }
  }

  private _showRequiredAlert(name: string): void {
    const { basic, forms } = Theme.dictionary;
    this.focusedInput = undefined;
    dismissKeyboard();
    const label = this.state.data[name]?.label ?? '';
    alert(
      basic.alert,
      forms.requiredInputError.replace('<FIELD>', () => label),
      [
        { text: forms.requiredErrorFillButton, onPress: () => this.focusAfterDialog(name) },
        { text: basic.close, style: 'cancel' },
      ],
    );
  }

  private _showValidatorError(name: string, message: string): void {
    const { basic } = Theme.dictionary;
    alert(basic.alert, message, [{ text: basic.ok, onPress: () => this.focusAfterDialog(name) }]);
  }

  /** A dialog that closes gives the focus back to where it was. */
  private focusAfterDialog(name: string): void {
    this.later(() => this.actions.focusField(name), 0);
  }

  // Drawing

  override renderScreen(): ReactNode {
    const { data, list, showHeaderCloseSelectButton } = this.state;
    const listField = list && data[list.name];
    return (
      <SafeAreaView edges={['top']} style={styles.screen}>
        <View style={styles.screen}>
          <View
            style={styles.area}
            onLayout={({ nativeEvent }) => this.lift.setArea(nativeEvent.layout.height - Theme.sizes.padding)}
          >
            <Animated.View
              ref={this.fieldsView}
              style={[styles.screen, { transform: [{ translateY: this.lift.shift }] }]}
            >
              <ScrollView
                contentContainerStyle={styles.fields}
                showsVerticalScrollIndicator={false}
                keyboardDismissMode={keyboardDismissMode}
                keyboardShouldPersistTaps="handled"
                scrollEventThrottle={16}
                onScroll={({ nativeEvent }) => this.lift.setScrollOffset(nativeEvent.contentOffset.y)}
              >
                {this.names.map((name, position) => this.renderInput(name, position))}
              </ScrollView>
            </Animated.View>
            {list && listField && (
              <FormSelectView
                ref={(view) => {
                  this.openList = view;
                }}
                inputName={list.name}
                data={list.options}
                label={listField.label}
                inputY={list.inputY}
                hideSearch={listField.hideSearch}
                placeholder={listField.placeholder}
                selectInputComponent={listField.selectItemComponent}
                onSelect={this.onSelect}
                onSelectItemPress={this.showClose}
              />
            )}
          </View>
          <FormHeader
            showClose={!showHeaderCloseSelectButton}
            saveButtonText={this.getScreenOptions().saveButtonText}
            onSavePress={this.onSaveFormPress}
            onClosePress={this.goBack}
            onCloseSelect={this.closeSelect}
            style={styles.header}
          />
        </View>
      </SafeAreaView>
    );
  }

  private renderInput(name: string, position: number): ReactNode {
    const { data } = this.state;
    const field = data[name];
    if (!field) return null;
    const parent = field.dependOn ? (data[field.dependOn] ?? null) : null;
    return (
      <FormFieldView key={name} field={field} position={position} parent={parent} actions={this.actions} />
    );
  }
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  area: { flex: 1, marginTop: HEADER_HEIGHT, overflow: 'hidden' },
  header: { position: 'absolute', top: 0, left: 0, right: 0 },
  fields: { flexGrow: 1, paddingTop: Theme.sizes.padding },
});
