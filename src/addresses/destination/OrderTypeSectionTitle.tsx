import { orderTypeSelector } from '../../cart/clientState/selectors';
import { orderTypes } from '../../store/enums';
import { useAppSelector } from '../../store/hooks';
import { Theme } from '../../theme/Theme';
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

  switch (orderType) {
    case orderTypes.delivery:
      return <SectionTitle icon="home-outline" title={withTime(basic.delivery, order.averageDeliveryTime)} />;
    case orderTypes.pickup:
      return <SectionTitle icon="location-outline" title={withTime(basic.pickup, order.averagePickupTime)} />;
    default:
      return (
        <SectionTitle icon="location-outline" title={orderType === orderTypes.hall ? basic.inHall : ''} />
      );
  }
}
