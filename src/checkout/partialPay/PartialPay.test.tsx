import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { storeWith } from '../../app/storeWith';
import { changePartialState } from '../../core/server/calls/order';
import { flashMessages } from '../../theme/flashMessages';
import { Theme } from '../../theme/Theme';
import { PartialPay } from './PartialPay';
import { PartialPayRemover } from './PartialPayRemover';
import { setPartialPayUsedPoints } from './thunks';

jest.mock('../../core/server/calls/order');

const { basic, points } = Theme.dictionary;
const sent = () => jest.mocked(changePartialState).mock.calls.flat();
const lost = () => Promise.reject(new Error('lost'));

beforeEach(() => jest.mocked(changePartialState).mockReset().mockImplementation(lost));

test.each([
  ['999', '250'],
  ['12', '12'],
  ['', '0'],
  ['-5', '0'],
  ['7.9', '7'],
])(
  'of 250 points that the order takes, "%s" means %s, and is sent when it is applied',
  async (typed, chosen) => {
    const partialPay = { enabled: true, allowed: true, maxBoundary: 250, totalPoints: 900 };
    const onComplete = jest.fn();
    render(
      <Provider store={storeWith({ partialPay, cabinet: { auth: true } })}>
        <PartialPay onComplete={onComplete} onLayout={jest.fn()} />
      </Provider>,
    );
    const [field] = screen.getAllByLabelText(points.toWriteOff);
    fireEvent.changeText(field, typed);
    expect(field?.props.value).toBe(chosen);
    expect(sent()).toEqual([]);
    await act(async () => void fireEvent.press(screen.getByText(basic.apply)));
    expect(sent()).toEqual([Number(chosen)]);
    expect(onComplete).toHaveBeenCalledTimes(1);
  },
);

test('points that the restaurant refuses are told of in its words', async () => {
  const data = { error: { code: 3, message: 'Баллы заморожены' } };
  jest.mocked(changePartialState).mockResolvedValueOnce({ status: 200, statusText: '', data });
  await storeWith({}).dispatch(setPartialPayUsedPoints(50));
  expect(flashMessages.current().at(-1)?.message).toBe('Баллы заморожены');
});

test('points that make the order too small are lowered by what it lacks, to whole points; the last wish counts', async () => {
  let lose = () => {};
  jest.mocked(changePartialState).mockImplementationOnce(
    () =>
      new Promise((_, reject) => {
        lose = () => reject(new Error('lost'));
      }),
  );
  render(
    <Provider store={storeWith({})}>
      <PartialPayRemover
        usedPoints={500}
        sumToMinOrder={300}
        sumToFreeDelivery={420.5}
        onChangeManuallyPressed={jest.fn()}
      />
    </Provider>,
  );
  for (const title of [points.lowering.forOrder, points.lowering.forFreeDelivery]) {
    await act(async () => void fireEvent.press(screen.getByLabelText(`${basic.apply}: ${title}`)));
  }
  expect(sent()).toEqual([200]);
  await act(async () => lose());
  expect(sent()).toEqual([200, 79]);
});
