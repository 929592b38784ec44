export { InputBase } from './InputBase';
export { TextInputV45 as TextInput } from '../InputForm/TextInputV45';
