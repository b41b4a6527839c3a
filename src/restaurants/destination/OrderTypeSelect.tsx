import { useEffect, useEffectEvent } from 'react';
import { orderTypeSelector } from '../../cart/clientState/selectors';
import { changeOrderType } from '../../cart/clientState/thunks';
import { orderTypes } from '../../store/enums';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { Theme } from '../../theme/Theme';
import type { AnimatedViewStyle } from '../../ui/animatedStyles';
import { SliderSelect } from '../../ui/widgets/SliderSelect';
import { enabledOrderTypesSelector } from '../selectors';

interface OrderTypeSelectProps {
  /** Hears of the order type when this is first drawn, and of every other one. */
  onChanged?: (orderType: number | undefined) => void;
  style?: AnimatedViewStyle;
}

/** Delivery, pick-up or a table in the hall. */
export function OrderTypeSelect({ onChanged, style }: OrderTypeSelectProps) {
  const dispatch = useAppDispatch();
  const orderType = useAppSelector(orderTypeSelector);
  const [delivery, pickup, inHall] = useAppSelector(enabledOrderTypesSelector);
  const tell = useEffectEvent(() => onChanged?.(orderType));
  useEffect(() => tell(), [orderType]);

  const { basic, warnings } = Theme.dictionary;
  // Until the restaurant has said what it offers, the usual two are on.
  const items = [
    {
      value: basic.delivery,
      data: orderTypes.delivery,
      disabled: delivery === false,
      errorMessage: warnings.unavailableOrderingDelivery,
    },
    {
      value: basic.pickup,
      data: orderTypes.pickup,
      disabled: pickup === false,
      errorMessage: warnings.unavailableOrderingPickup,
    },
    ...(inHall ? [{ value: basic.inHall, data: orderTypes.hall }] : []),
  ];
  return (
    <SliderSelect<number>
      items={items}
      selected={orderType}
      onChange={(chosen) => {
        if (chosen !== undefined && chosen !== orderType) dispatch(changeOrderType(chosen));
      }}
      style={style}
    />
  );
}
