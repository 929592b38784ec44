import type { UseFormReturn } from 'react-hook-form';

import type { FieldNameType } from '../../config/authConstants';

/** What forms of signing in and up can ask for: `useForm<AuthFields>()`. Each has some of it. */
export type AuthFields = { [Name in FieldName]?: string };
export type FieldName = (typeof FieldNameType)[keyof typeof FieldNameType];

/** The form that owns a field. */
export type FormData = UseFormReturn<AuthFields>;
