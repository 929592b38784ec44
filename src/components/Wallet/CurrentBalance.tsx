import { DetailRow } from './DetailRow';

interface CurrentBalanceProps {
  formattedBalance: string;
  formattedUSD?: string;
  /** The token's sign. */
  name?: string;
}

/** The balance that there is to pay with. */
export const CurrentBalance = ({ formattedBalance, formattedUSD, name = '' }: CurrentBalanceProps) => (
  <DetailRow
    label="chain:text_your_current_balance"
    value={`${formattedBalance} ${name}`}
    below={formattedUSD}
  />
);
