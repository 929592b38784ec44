import type { UseFormReturn } from 'react-hook-form';

/** The form that owns a field. Each form names its own fields, so a shared field takes any. */
// oxlint-disable-next-line typescript/no-explicit-any
export type FormData = UseFormReturn<any>;
