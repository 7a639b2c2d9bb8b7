import type { ViewProps } from 'react-native';

export interface CodeReaderProps extends ViewProps {
  /** Given the text of every QR code that comes into view, over and over while it stays there. */
  onRead: (text: string) => void;
}

/** What Android says before it asks a customer who has refused once. */
export interface CameraReason {
  title: string;
  message: string;
}
