const all = new Map<string, { ports: object; unfilled: object }>();

/**
 * What a module needs of others that stand further out. As it is made here it does nothing, so that the module can be
 * tried alone; `src/start/connect.ts` fills it.
 */
export function definePorts<Ports extends object>(module: string, ports: Ports): Ports {
  all.set(module, { ports, unfilled: { ...ports } });
  return ports;
}

/** The names of those that nobody has filled, such as "session.lockWallet". */
export const unfilledPorts = () =>
  [...all].flatMap(([module, { ports, unfilled }]) =>
    Object.entries(unfilled)
      .filter(([name, value]) => (ports as Record<string, unknown>)[name] === value)
      .map(([name]) => `${module}.${name}`),
  );
