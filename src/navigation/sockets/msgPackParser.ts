import { pack, unpack } from '../../utils/msgPack';

/** One message of a socket. `type` is a number from 0, connect, to 6. */
interface Packet {
  type: number;
  nsp: string;
  data?: unknown;
  id?: number;
}

class Encoder {
  encode = ({ type, nsp, data, id }: Packet) => [pack({ type, nsp, data, id })];
}

type Listener = (packet: Packet) => void;

const isPacket = (value: unknown): value is Packet => {
  const { type, nsp, data, id } = (value ?? {}) as Partial<Packet>;
  if (!Number.isInteger(type) || type! < 0 || type! > 6 || typeof nsp !== 'string') return false;
  const isEvent = type === 2 || type === 3 || type! > 4;
  return (id === undefined || Number.isInteger(id)) && (!isEvent || Array.isArray(data));
};

class Decoder {
  private listeners: Listener[] = [];

  on(_: 'decoded', listener: Listener) {
    this.listeners.push(listener);
    return this;
  }
  off(_?: 'decoded', listener?: Listener) {
    this.listeners = this.listeners.filter((one) => listener && one !== listener);
    return this;
  }
  /** The name under which a server calls it. */
  removeListener(event: 'decoded', listener: Listener) {
    return this.off(event, listener);
  }

  /** A throw ends the connection, which then begins anew. */
  add(message: Uint8Array | ArrayBuffer) {
    const packet = unpack(message instanceof Uint8Array ? message : new Uint8Array(message));
    if (!isPacket(packet)) throw new TypeError('The message is no packet');
    for (const listener of this.listeners) listener(packet);
  }
  destroy = () => void this.off();
}

/** Options of a connection whose packets travel as MessagePack; none for the usual text. */
export const getMsgPackParser = (isOn: boolean) =>
  isOn ? { parser: { protocol: 5, Encoder, Decoder } } : {};
