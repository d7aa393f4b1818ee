/** The message for an order or a payment whose outcome nobody knows: "try again" could make a second one. */
export const UNCONFIRMED =
  'We couldn’t confirm this. It may have gone through: please check your transactions before you try again.';
