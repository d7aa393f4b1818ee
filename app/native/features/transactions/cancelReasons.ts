/** Whoever chooses this types the reason. */
export const OTHERS = 'Others';

export const INSTRUCTION_CANCEL_REASONS = [
  {key: 'SC1', label: 'Non availability of Funds'},
  {key: 'SC2', label: 'Scheme not performing'},
  {key: 'SC3', label: 'Service issue'},
  {key: 'SC4', label: 'Load Revised'},
  {key: 'SC5', label: 'Wish to invest in other schemes'},
  {key: 'SC6', label: 'Change in Fund Manager'},
  {key: 'SC7', label: 'Goal Achieved'},
  {key: 'SC8', label: 'Not comfortable with market volatility'},
  {key: 'SC9', label: 'Will be restarting SIP after few months'},
  {key: 'SC10', label: 'Modifications in bank/mandate/date etc'},
  {key: 'SC11', label: 'I have decided to invest elsewhere'},
  {key: 'SC12', label: 'This is not the right time to invest'},
  {key: 'SC13', label: OTHERS},
];

/** After these reasons the direct plan may be offered. */
export const PITCH_DIRECT = [
  'Looking to invest in direct funds',
  'I have decided to invest elsewhere',
  'Wish to invest in other schemes',
  OTHERS,
];
