import { toCamelCaseThroughout } from '../../utils/keyCase';
import { parseSafe } from '../../utils/parseSafe';

/** The payload of a message of the notification socket; nothing when it can't be read. */
export const payloadOf = <Payload extends object>(message: unknown) =>
  (toCamelCaseThroughout(parseSafe(message)) as { payload?: Payload } | null | undefined)?.payload;
