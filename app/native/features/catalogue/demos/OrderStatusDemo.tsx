import {imageAssets} from '#/components/imageAssets';
import {OrderStatus} from '../OrderStatus';

export const OrderStatusDemo = () => (
  <OrderStatus
    label="Order Sent"
    subLabel="Your order is sent to the fund house. Expected allotment on dec 12, 2022."
    icon={imageAssets.searchEmptyImage}
  />
);
