import { useEffect, useEffectEvent, useState, type ComponentType } from 'react';
import { StyleSheet } from 'react-native';
import type { CameraViewProps } from 'expo-camera';
import { hasCameraPermission } from '../cameraPermission';
import type { CameraProps } from './types';

/** A code proves that the phone has been where it hangs: on a phone it cannot be typed. */
export const takesTypedCodes: boolean = false;

/** Fills its parent. It asks for the camera itself, whose package is read only then. */
export function CodeCamera({ onCode, onUnavailable }: CameraProps) {
  const [camera, setCamera] = useState<{ CameraView: ComponentType<CameraViewProps> }>();
  const giveUp = useEffectEvent(onUnavailable);

  useEffect(() => {
    async function open() {
      if (await hasCameraPermission()) setCamera(await import('expo-camera'));
      else giveUp();
    }
    open().catch(giveUp);
  }, []);

  if (!camera) return null;
  return (
    <camera.CameraView
      facing="back"
      mute
      barcodeScannerSettings={{ barcodeTypes: ['qr'] }}
      // On Android `data` is the decoder's text for display, which may leave parts out.
      onBarcodeScanned={({ raw, data }) => onCode(raw ?? data)}
      onMountError={onUnavailable}
      style={StyleSheet.absoluteFill}
    />
  );
}
