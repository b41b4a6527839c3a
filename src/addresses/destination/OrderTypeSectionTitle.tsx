import { orderTypeSelector } from '../../cart/clientState/selectors';
import { forOrderType, orderTypes } from '../../store/enums';
import { useAppSelector } from '../../store/hooks';
import { Theme } from '../../theme/Theme';
import { cardOnOwnGround } from '../../ui/widgets/ownGround';
import { SectionTitle } from '../../ui/widgets/SectionTitle';

interface OrderTypeSectionTitleProps {
  /** How long the restaurant usually takes, in minutes. */
  averageTime?: number;
}

/** What the order type is called, and how long it takes. */
export function OrderTypeSectionTitle({ averageTime }: OrderTypeSectionTitleProps) {
  const orderType = useAppSelector(orderTypeSelector);
  const { basic, order } = Theme.dictionary;
  const withTime = (title: string, [, template]: readonly [string, string]) =>
    averageTime ? `${title} ${template.replace('<TIME>', () => String(averageTime))}` : title;

  const title = forOrderType(orderType, {
    delivery: withTime(basic.delivery, order.averageDeliveryTime),
    pickup: withTime(basic.pickup, order.averagePickupTime),
    hall: basic.inHall,
  });
  return (
    <SectionTitle
      icon={orderType === orderTypes.delivery ? 'home-outline' : 'location-outline'}
      title={title ?? ''}
      style={cardOnOwnGround()}
    />
  );
}
