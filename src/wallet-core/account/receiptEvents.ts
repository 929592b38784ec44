import { createListeners } from '../../utils/listeners';
import { WALLET_EVENTS } from './constants';

/** How a sent operation ended. */
export interface TransactionReceiptEvent {
  /** The operation that it is about: others may be on their way at the same time. */
  userOpHash: string;
  /**
   * `unknown`: it was accepted, or may have been, but nobody could say in time what became of it. It can still be
   * mined, so this is no failure, and sending it anew may pay twice.
   */
  outcome: 'success' | 'failed' | 'unknown';
  data: { transactionHash: string; status: number | null; [key: string]: unknown } | null;
  /** What the EntryPoint told, decoded. */
  events?: { name: string; args: Record<string, unknown> }[];
  error?: Error;
}

type Listener = (event: TransactionReceiptEvent) => void;
type EventName = (typeof WALLET_EVENTS)['TRANSACTION_RECEIPT'];

/** Tells how operations ended. */
export class ReceiptEvents {
  private readonly listeners = createListeners<TransactionReceiptEvent>();
  private readonly ended = new Map<string, TransactionReceiptEvent>();

  /** Of all operations. Returns what ends the listening. */
  on(_: EventName, listener: Listener) {
    return this.listeners.add(listener);
  }

  /**
   * Calls once, for one operation, also when it has ended already. Returns what ends the listening, for a screen that
   * closes before.
   */
  onReceipt(userOpHash: string, listener: Listener): () => void {
    const known = this.ended.get(userOpHash);
    if (known) {
      listener(known);
      return () => {};
    }
    const stop = this.listeners.add((event) => {
      if (event.userOpHash !== userOpHash) return;
      stop();
      listener(event);
    });
    return stop;
  }

  protected emit(_: EventName, event: TransactionReceiptEvent) {
    this.ended.set(event.userOpHash, event);
    this.listeners.tell(event);
  }
}
