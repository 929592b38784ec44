import type { UseFormReturn } from 'react-hook-form';

import type { FieldNameType } from '../../config/authConstants';

/** The fields of all forms of signing in and up: `useForm<AuthFields>()`. Each form has some of them. */
export type AuthFields = { [Name in FieldName]?: string };
export type FieldName = (typeof FieldNameType)[keyof typeof FieldNameType];

/** The form that owns a field. */
export type FormData = UseFormReturn<AuthFields>;
