import { storeWith } from '../../app/storeWith';
import { Injector } from '../../core/Injector';
import { Failing, type FakeAnswers, fakeServer } from '../../core/server/fakeServer';
import { places } from '../placesForTest';
import { updateTerminalSchedule } from '../terminals/actions';
import { TerminalTimeManager } from './TerminalTimeManager';

const pickup = { OrderType: 1, SelectedSelfserviceTerminalID: 'T2' };
const limits = (MinutesSetting?: unknown) => ({
  ASAP: { AvailableNow: false, EnabledByTerminalSettings: true, Messages: ['closed', 'closed'] },
  Scheduled: { EnabledByTerminalSettings: true, MinutesSetting },
});

let answers: FakeAnswers;
let requests: URL[];
beforeEach(() => {
  Injector.getInstance().inject(TerminalTimeManager, new TerminalTimeManager());
  answers = {};
  requests = fakeServer(answers);
});
afterEach(() => jest.restoreAllMocks());

test("the store keeps what the order's point takes", async () => {
  const store = storeWith({ ...places(), clientState: pickup });
  const update = async (answer: unknown, force = false) => {
    answers['/api/json/limitOrderPeriod'] = answer;
    await store.dispatch(updateTerminalSchedule(force));
    return store.getState().terminal.terminalSchedule;
  };
  const ranges = { MinutesSettingType: 2, DeliveryMinutes: [{ PeriodStart: 30, PeriodEnd: 0 }] };
  const known = await update(limits(ranges));
  expect(known).toEqual({
    canOrderNow: false,
    messages: ['closed'],
    deliveryToTimeEnabled: true,
    asSoonAsPosibleEnabled: true,
    minutesSettings: { type: 2, ranges: [{ start: 30, end: 0 }] },
  });
  await update(undefined);
  expect(requests).toHaveLength(1);

  // A point needn't say how it offers the minutes; one that says nothing at all is taken to be closed.
  expect(await update(limits(), true)).toEqual({ ...known, minutesSettings: { type: 3 } });
  expect(await update(new Failing(500), true)).toBeNull();
});

test('the hours of a point that the guest has left come too late', async () => {
  const store = storeWith({ ...places(), clientState: pickup });
  answers['/api/json/limitOrderPeriod'] = () => {
    const payload = { ...pickup, SelectedSelfserviceTerminalID: 'T1' };
    store.dispatch({ type: 'FETCH_CLIENT_STATE_SUCCESS', payload });
    return Response.json({ error: { code: 0 }, answer: limits({ MinutesSettingType: 1 }) });
  };
  await store.dispatch(updateTerminalSchedule());
  expect(store.getState().terminal.terminalSchedule).toBeNull();
});

test('without a point nothing is asked', async () => {
  const store = storeWith({ clientState: { OrderType: 0 } });
  await store.dispatch(updateTerminalSchedule());
  expect(requests).toEqual([]);
});

test.each([
  ['is possible', async () => true, 'go on'],
  ['is over', async () => false, 'choose again'],
  ['can not be checked', () => Promise.reject(new Error('broken')), 'choose again'],
])("the order's time %s", async (_, check, expected) => {
  const manager = new TerminalTimeManager();
  const asked = jest.spyOn(manager, 'checkSelectedTimeStillAvailable').mockImplementation(check);
  Injector.getInstance().inject(TerminalTimeManager, manager);
  const StateOrderData = { DeliverRightNow: false, DeliveryTime: 1000 };
  const store = storeWith({ clientState: { ...pickup, StateOrderData } });
  const called: string[] = [];
  const payload = {
    successCallback: () => called.push('go on'),
    errorCallback: () => called.push('choose again'),
  };
  await store.dispatch({ type: 'CHECK_SELECTED_TIME_STILL_AVAILABLE', payload });
  expect(called).toEqual([expected]);
  expect(asked).toHaveBeenCalledWith(false, 1000, 'T2', 1);
  await store.dispatch({ type: 'CHECK_SELECTED_TIME_STILL_AVAILABLE', payload: {} });
});
