import { useState } from 'react';
import { orderTypeSelector } from '../../cart/clientState/selectors';
import { setInHallTerminal, setSelfServiceTerminal } from '../../checkout/destination/thunks';
import { answerInTime } from '../../core/server/answerInTime';
import { selfServiceTerminalSelector, v2inHallTerminalSelector } from '../../restaurants/selectors';
import { showStoriesOf } from '../../restaurants/terminals/stories';
import type { Terminal } from '../../restaurants/types';
import { orderTypes } from '../../store/enums';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { selfServiceTerminalsSelector } from '../../store/selectors';

export interface PointChoice {
  /** Those that the guest may choose from. */
  points: readonly Terminal[];
  chosen?: Terminal;
  choose: (point: Terminal) => void;
}

const servesPickup = ({ Active, CanOrderSelfService }: Terminal) => Active !== false && !!CanOrderSelfService;
const servesInHall = ({ Active, InHallSetting }: Terminal) =>
  Active !== false && (InHallSetting?.HallTablesNumber ?? 0) > 0;

/** The point that is ticked for pick-up or for the hall. It begins as the order's own, each time that the type changes. */
export function usePointChoice() {
  const dispatch = useAppDispatch();
  const orderType = useAppSelector(orderTypeSelector);
  const inHall = orderType === orderTypes.hall;
  const terminals = useAppSelector(selfServiceTerminalsSelector) ?? [];
  const current = useAppSelector(inHall ? v2inHallTerminalSelector : selfServiceTerminalSelector);
  const [ticked, setTicked] = useState<{ orderType: number | undefined; id: string }>();
  const [isSending, setIsSending] = useState(false);
  if (ticked && ticked.orderType !== orderType) setTicked(undefined);

  const points = terminals.filter(inHall ? servesInHall : servesPickup);
  const chosenId = ticked?.id ?? current?.ID;
  const chosen = points.find(({ ID }) => ID === chosenId);
  const isCurrent = chosen !== undefined && chosen.ID === current?.ID;
  const choose = ({ ID }: Terminal) => setTicked({ orderType, id: ID });

  /** Sends the order there. Ends when the order's place can be seen, or the guest has waited long enough. */
  const confirm = async () => {
    if (!chosen || isCurrent) return;
    setIsSending(true);
    const place = inHall ? setInHallTerminal(chosen) : setSelfServiceTerminal(chosen);
    await answerInTime(dispatch(place)).catch(() => undefined);
    setIsSending(false);
    showStoriesOf(chosen.ID);
  };
  return { points, chosen, isCurrent, isSending, choose, confirm };
}
