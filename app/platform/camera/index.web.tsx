/*
 * Takes the camera's place in a browser. A build for customers shows only a note; other builds
 * show buttons for sample codes and a field for typing one. Both ways end in the same `onRead`
 * that the phone's camera calls, so the screens around it need no special case.
 */
import { useEffect, useState } from 'react';
import { Pressable, StyleSheet, Text, TextInput, View } from 'react-native';

import { buildKey, isShopBuild } from '@/config/build';

import type { CameraReason, CodeReaderProps } from './types';

export type { CameraReason, CodeReaderProps } from './types';

/**
 * `title` is the button's label and also its React key, so titles must differ within the list;
 * `text` is what `onRead` receives.
 */
interface CodeInView {
  title: string;
  text: string;
}

/** The sample QR codes of the development back end. */
async function codesInView(): Promise<CodeInView[]> {
  const answer = await fetch(`${buildKey('APP_API_BASE_URL', '')}/__control/codes-in-view`);
  // An error status gives an empty list, but a failed connection or a malformed body rejects,
  // which the caller has to handle.
  return answer.ok ? ((await answer.json()) as CodeInView[]) : [];
}

/** Stands for the camera, except in a build for customers. */
export function CodeReader(props: CodeReaderProps) {
  // The choice is made before any hook runs: TestCamera holds the state and the request, so a
  // customer's build never asks for the samples.
  if (!isShopBuild()) return <TestCamera {...props} />;
  return (
    <View style={[styles.scene, props.style]}>
      <Text style={styles.note}>A browser has no camera.</Text>
    </View>
  );
}

/** A developer chooses what it sees, or types the text of a code. */
function TestCamera({ onRead, style, ...rest }: CodeReaderProps) {
  const [codes, setCodes] = useState<CodeInView[]>([]);
  const [text, setText] = useState('');

  useEffect(() => {
    // Without the list a developer can still type a code.
    codesInView().then(setCodes, () => undefined);
  }, []);

  // `onRead` is taken out of the props, so the View gets only what it knows. A press or a submit
  // reports once, whereas a real camera repeats a code while it is in view.
  return (
    <View {...rest} style={[styles.scene, style]}>
      <View style={styles.controls}>
        {codes.map((code) => (
          <Pressable
            key={code.title}
            onPress={() => onRead(code.text)}
            role="button"
            style={styles.button}
          >
            <Text style={styles.label}>{code.title}</Text>
          </Pressable>
        ))}
        <TextInput
          value={text}
          onChangeText={setText}
          onSubmitEditing={() => onRead(text)}
          placeholder="Text of a QR code"
          placeholderTextColor="#595959"
          style={styles.field}
        />
        <Text style={styles.note}>A browser has no camera: choose what it sees, or type it.</Text>
      </View>
    </View>
  );
}

/**
 * There is nothing to ask for here, so the answer is yes at once.
 */
export const requestCameraPermission = async (_reason: CameraReason): Promise<boolean> => true;

const styles = StyleSheet.create({
  scene: { alignItems: 'center', justifyContent: 'center', backgroundColor: '#595959' },
  controls: { width: 210, gap: 10 },
  button: {
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 4,
    backgroundColor: '#ffffff',
  },
  label: { fontSize: 16, color: '#202124' },
  field: {
    height: 44,
    paddingHorizontal: 12,
    borderRadius: 4,
    fontSize: 16,
    color: '#202124',
    backgroundColor: '#ffffff',
  },
  note: { fontSize: 13, lineHeight: 18, textAlign: 'center', color: '#ffffff' },
});
