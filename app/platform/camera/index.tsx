/*
 * Reads QR codes with the phone's back camera and asks for the permission this needs.
 */
import { Camera, CameraView } from 'expo-camera';
import { PermissionsAndroid, Platform } from 'react-native';

import type { CameraReason, CodeReaderProps } from './types';

export type { CodeReaderProps } from './types';

/** The picture of the back camera, which reads QR codes. */
export const CodeReader = ({ onRead, ...rest }: CodeReaderProps) => (
  <CameraView
    {...rest}
    facing="back"
    barcodeScannerSettings={{ barcodeTypes: ['qr'] }}
    onBarcodeScanned={({ data }) => onRead(data)}
  />
);

export async function requestCameraPermission(reason: CameraReason): Promise<boolean> {
  try {
    // Only Android is given the reason's title and message; elsewhere Expo asks without them.
    if (Platform.OS !== 'android') return (await Camera.requestCameraPermissionsAsync()).granted;
    const answer = await PermissionsAndroid.request(PermissionsAndroid.PERMISSIONS.CAMERA, {
      ...reason,
      buttonPositive: 'Allow',
      buttonNegative: 'Deny',
    });
    // A plain refusal and "never ask again" both come out as false.
    return answer === PermissionsAndroid.RESULTS.GRANTED;
  } catch {
    // A request that fails counts as a refusal, so callers needn't catch.
    return false;
  }
}
