export { DateInput } from './DateInput/DateInput';
export { PasswordInput } from './PasswordInput';
export { SearchInput } from './SearchInput';
export { TextArea } from './TextArea';
export { TextInput } from './TextInput';
