interface Choice {
  value: number | string | null | undefined;
  label: string;
  labelPlural: string;
}

/** The label that goes with a count. */
export const checkPlural = ({ value, label, labelPlural }: Choice) =>
  Number.parseInt(String(value), 10) > 1 ? labelPlural : label;
