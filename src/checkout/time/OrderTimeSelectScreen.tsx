import { createRef, type ReactElement, type ReactNode } from 'react';
import { FlatList, ScrollView, StyleSheet, Text, View } from 'react-native';
import { connect } from 'react-redux';
import { orderTypeSelector } from '../../cart/clientState/selectors';
import { AppConfigService } from '../../core/AppConfigService';
import { Injector } from '../../core/Injector';
import { messageOf } from '../../core/outsideData';
import { answerInTime } from '../../core/server/answerInTime';
import { serverNow } from '../../core/zoneTime';
import type { ScreenProps } from '../../navigation/routeParams';
import { triggerLight } from '../../platform/haptics';
import {
  AverageDeliveryTimeV2,
  ScreensForAverageDelivery,
} from '../../restaurants/destination/AverageDeliveryTime';
import { v2orderTerminalIdSelector } from '../../restaurants/selectors';
import { selectOrderTime, updateTerminalSchedule } from '../../restaurants/terminals/actions';
import { TerminalTimeManager } from '../../restaurants/timing/TerminalTimeManager';
import type { OrderDay, OrderTimeSlot, TimeScreenState } from '../../restaurants/timing/types';
import { forOrderType } from '../../store/enums';
import { diffSelector, restaurantGmtOffsetSelector } from '../../store/selectors';
import type { RootState } from '../../store/types';
import { Theme } from '../../theme/Theme';
import { DefaultButton } from '../../ui/buttons/DefaultButton';
import type { ApplicationScreenProps } from '../../ui/screens/ApplicationScreen';
import { BottomButtonScreen } from '../../ui/screens/BottomButtonScreen';
import { Loader } from '../../ui/widgets/Loader';
import { clientStateDeliveryTimeSelector, isClientStateASAPSelector } from '../orderData/selectors';
import { ASAPError } from './ASAPError';
import { rememberSlot, slotOf } from './lastSlot';
import { SelectItem } from './SelectItem';

/** In ms, from the tap on a day to the question for its times. */
const SLOTS_DELAY = 50;

/** In ms. */
const LAYOUT_TIME = 50;

/** So many fill a screen. */
const FIRST_TIMES = 20;

const inputs = (state: RootState) => ({
  orderType: orderTypeSelector(state),
  gmt: restaurantGmtOffsetSelector(state),
  diff: diffSelector(state),
  terminalId: v2orderTerminalIdSelector(state),
  isServerAsap: isClientStateASAPSelector(state),
  deliveryTime: clientStateDeliveryTimeSelector(state),
});

interface TimeSelectProps extends ApplicationScreenProps, ReturnType<typeof inputs> {
  route: ScreenProps<'OrderTimeSelectScreen'>['route'];
  selectOrderTime: typeof selectOrderTime;
  updateTerminalSchedule: typeof updateTerminalSchedule;
}

interface TimeSelectState extends Omit<TimeScreenState, 'loading'> {
  loading: boolean;
  /** Why there is nothing to choose from. */
  error?: string;
}

const noChoice = {
  asapEnabled: false,
  isAsap: false,
  days: null,
  selectedDay: null,
  time: null,
  selectedTime: null,
} as const;

/** The guest says when he wants the order. Nothing is sent before he applies it. */
class TimeSelect extends BottomButtonScreen<TimeSelectProps, TimeSelectState> {
  override state: TimeSelectState = { ...noChoice, loading: true };
  private isApplied = false;
  private readonly list = createRef<FlatList<OrderTimeSlot>>();

  override screenDidMount(): void {
    this.load(this.props.route.params?.forceUpdate);
  }

  private async load(force?: boolean): Promise<void> {
    this.setState({ ...noChoice, loading: true, error: undefined });
    const show = (choice: TimeScreenState) => {
      // The guest may be choosing already, after another try.
      if (!this.state.loading && !this.state.error) return;
      // The day that he has chosen before may have no times left.
      this.setState({ ...choice, selectedDay: choice.time && choice.selectedDay, error: undefined });
    };
    try {
      show(await answerInTime(this.readChoice(force), show));
    } catch (error) {
      this.setState({ loading: false, error: messageOf(error) });
    }
  }

  /** Rejects when the restaurant doesn't say what it takes. */
  private async readChoice(force?: boolean): Promise<TimeScreenState> {
    const { terminalId, orderType, gmt, diff, isServerAsap, deliveryTime } = this.props;
    const manager = Injector.get(TerminalTimeManager);
    if (!(await manager.getTerminalSchedule(terminalId, orderType, force))) {
      throw new Error(Theme.dictionary.warnings.networkRequestError);
    }
    // The restaurant may have closed since the guest saw the order's screen.
    this.props.updateTerminalSchedule();
    const slot = slotOf(deliveryTime);
    const now = serverNow(diff);
    return manager.getTimeScreenInitialState(terminalId, orderType, gmt, isServerAsap, slot, now);
  }

  override screenDidUpdate(_props: Readonly<TimeSelectProps>, { loading }: Readonly<TimeSelectState>): void {
    if (loading && !this.state.loading) this.showChosenTime();
  }

  /** A late time stands far below the first ones. */
  private readonly showChosenTime = () => {
    const index = this.getChosenIndex();
    if (index > 0) this.list.current?.scrollToIndex({ index, viewPosition: 0.5, animated: false });
  };

  private getChosenIndex(): number {
    const { selectedTime, time } = this.state;
    return time?.findIndex(({ label }) => label === selectedTime?.label) ?? -1;
  }

  private readonly retry = () => {
    this.load(true);
  };

  private readonly chooseAsap = () => {
    this.setState({ isAsap: true, selectedDay: null, selectedTime: null, time: null });
    triggerLight();
  };

  private readonly chooseAtTime = () => this.setState({ isAsap: false });

  private readonly chooseDay = (index: number) => {
    const day = this.state.days?.[index];
    if (!day || this.isMarked(day)) return;
    // The times of the day before must not be taken for those of this one.
    this.setState({ selectedDay: day, isAsap: false, selectedTime: null, time: null });
    triggerLight();
    setTimeout(() => this.loadTimes(day), SLOTS_DELAY);
  };

  private readonly isMarked = (day: OrderDay) => day.date === this.state.selectedDay?.date;

  private async loadTimes(day: OrderDay): Promise<void> {
    if (!this.isMarked(day)) return;
    const { terminalId, orderType, gmt } = this.props;
    const times = Injector.get(TerminalTimeManager).getTimeOrderTimeValues(terminalId, orderType, gmt, day);
    const show = (answer: Awaited<typeof times>) => {
      if (!this.isMarked(day)) return;
      if (typeof answer === 'object') this.setState({ time: answer, error: undefined });
      else this.setState({ error: answer ?? Theme.dictionary.basic.unknownError });
    };
    try {
      show(await answerInTime(times, show));
    } catch (error) {
      show(messageOf(error));
    }
  }

  private readonly chooseTime = (index: number) => {
    this.setState(({ time }) => ({ selectedTime: time?.[index] ?? null, isAsap: false }));
    triggerLight();
  };

  override onButtonPress(): void {
    if (this.isApplied) return;
    this.isApplied = true;
    const { isAsap, selectedTime } = this.state;
    const slot = isAsap ? null : selectedTime;
    rememberSlot(slot);
    this.props.selectOrderTime(isAsap, slot);
    triggerLight();
    this.goBack();
  }

  override renderContent(): ReactNode {
    const { error, loading, selectedTime, time } = this.state;
    if (loading) return <Loader />;
    if (error) {
      return (
        <View style={styles.failure}>
          <Text role="alert" style={styles.error}>
            {error}
          </Text>
          <DefaultButton outline label={Theme.dictionary.basic.onceMore} onPress={this.retry} />
        </View>
      );
    }
    return (
      <FlatList
        ref={this.list}
        data={this.isAtTime() ? time : null}
        extraData={selectedTime}
        keyExtractor={({ date, label }) => `${date} ${label}`}
        ListHeaderComponent={this.renderHeader()}
        renderItem={({ item, index }) => (
          <SelectItem
            title={item.label}
            index={index}
            selected={item.label === selectedTime?.label}
            onPress={this.chooseTime}
          />
        )}
        initialNumToRender={Math.max(FIRST_TIMES, this.getChosenIndex() + 1)}
        // The times have to be there before the list can go to one of them.
        onScrollToIndexFailed={() => setTimeout(this.showChosenTime, LAYOUT_TIME)}
        contentContainerStyle={styles.content}
      />
    );
  }

  private isAtTime(): boolean {
    const { asapEnabled, isAsap } = this.state;
    return !(asapEnabled && isAsap);
  }

  private renderHeader(): ReactElement {
    const { asapEnabled, days, isAsap, selectedDay, time } = this.state;
    const { order } = Theme.dictionary;
    const title = forOrderType(this.props.orderType, {
      delivery: order.deliverySelectTimeTitle,
      pickup: order.selfServiceSelectTimeTitle,
      hall: order.inHallSelectTimeTitle,
    });
    const { selectedTimeMessage } = AppConfigService.getInstance();
    return (
      <>
        <Text role="heading" style={styles.title}>
          {title}
        </Text>
        <View role="radiogroup" style={styles.kinds}>
          <SelectItem
            title={order.asSoonAsPossible}
            index={0}
            selected={asapEnabled && isAsap}
            enabled={asapEnabled}
            onPress={this.chooseAsap}
            style={styles.kind}
          />
          <SelectItem
            title={order.atTheTime}
            index={1}
            selected={!isAsap}
            onPress={this.chooseAtTime}
            style={styles.kind}
          />
        </View>
        {!asapEnabled && <ASAPError hideIfTimeSelected={days !== null} style={styles.reason} />}
        {isAsap && (
          <AverageDeliveryTimeV2
            screen={ScreensForAverageDelivery.inTimeSelect}
            textStyle={{ color: Theme.colors.onBackground }}
          />
        )}
        {this.isAtTime() && days && (
          <ScrollView
            horizontal
            showsHorizontalScrollIndicator={false}
            style={styles.daysRow}
            contentContainerStyle={styles.days}
          >
            {days.map((day, index) => (
              <SelectItem
                key={day.date}
                title={day.label}
                index={index}
                selected={this.isMarked(day)}
                onPress={this.chooseDay}
              />
            ))}
          </ScrollView>
        )}
        {this.isAtTime() && selectedDay && !time && <Loader />}
        {this.isAtTime() && time?.length === 0 && <Text style={styles.message}>{order.noTimesLeft}</Text>}
        {this.isAtTime() && time && selectedTimeMessage && (
          <Text style={styles.message}>{selectedTimeMessage}</Text>
        )}
      </>
    );
  }

  override renderButton(): ReactNode {
    const { error, isAsap, selectedDay, selectedTime } = this.state;
    return this.getButton({
      label: Theme.dictionary.basic.apply,
      disabled: error !== undefined || !(isAsap || (selectedDay && selectedTime)),
    });
  }
}

export const OrderTimeSelectScreen = connect(inputs, { selectOrderTime, updateTerminalSchedule })(TimeSelect);

const { fonts, sizes } = Theme;

const styles = StyleSheet.create({
  // The last times stay clear of the button.
  content: { padding: sizes.padding, paddingBottom: 180 },
  title: { ...fonts.bigTitle, marginBottom: sizes.padding },
  kinds: { flexDirection: 'row', gap: sizes.halfPadding },
  kind: { flex: 1 },
  reason: { fontSize: 14, marginHorizontal: 0, marginTop: sizes.halfPadding },
  // Days leave the screen at its edges.
  daysRow: { marginHorizontal: -sizes.padding, marginTop: sizes.halfPadding },
  days: { gap: sizes.halfPadding, paddingHorizontal: sizes.padding },
  message: { ...fonts.caption, marginVertical: sizes.halfPadding },
  failure: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: sizes.padding,
    padding: sizes.padding,
  },
  error: { ...fonts.error, fontSize: 14, textAlign: 'center' },
});
