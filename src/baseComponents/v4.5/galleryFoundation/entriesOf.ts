/** A row for each token of a table, in the table's order. */
export const entriesOf = <Name extends string, Value>(table: Record<Name, Value>) =>
  Object.entries(table).map(([token, value]) => ({ token: token as Name, value: value as Value }));
