import { Alert } from 'react-native';

/** The system's own alert: one text and a button. */
export const systemAlert = (text: string) => Alert.alert(text);
