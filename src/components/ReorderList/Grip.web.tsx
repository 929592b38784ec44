/** Browsers tell a press on a button from a drag: there the whole row is dragged. */
export { View as Grip } from 'react-native';
