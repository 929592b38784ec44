/** How the app stands with a wallet app on the same phone, as its kit tells. */
export interface OutsideWalletState {
  /** The account that is chosen in the wallet app. */
  account?: string;
  connectionStatus?: string;
}

/** A wallet that belongs to the member and not to the platform. */
export interface OutsideWallet {
  /** As EIP-1193 has it. What the member declines is rejected with the code 4001. */
  request: <Answer>(method: string, params?: unknown[]) => Promise<Answer>;
  read: () => OutsideWalletState;
  /** Returns what ends the listening. */
  onChange: (listener: () => void) => () => void;
  /** Ends the connection. Another request begins a new one. */
  end: () => Promise<void>;
}
