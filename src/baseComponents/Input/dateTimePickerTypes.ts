export interface DateTimePickerProps {
  isVisible: boolean;
  date: Date;
  mode: 'date' | 'time';
  minimumDate?: Date;
  maximumDate?: Date;
  locale?: string;
  minuteInterval?: 1 | 2 | 3 | 4 | 5 | 6 | 10 | 12 | 15 | 20 | 30;
  confirmTextIOS?: string;
  cancelTextIOS?: string;
  testID?: string;
  onConfirm: (date: Date) => void;
  onCancel: () => void;
}
