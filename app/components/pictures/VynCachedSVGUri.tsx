import AsyncStorage from '@react-native-async-storage/async-storage';
import { useEffect, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { getDataFromAsync, saveDataToAsync } from '@/utils/device/storage';

import { SvgFile } from './SvgFile';

interface Props {
  uri: string;
  width?: number | string;
  height?: number | string;
  style?: StyleProp<ViewStyle>;
}

/**
 * Whether the text is a complete drawing. One that broke off must not be kept, nor the sign-in page
 * of a public network, which may contain drawings of its own.
 */
const holdsSvg = (text: unknown): text is string =>
  typeof text === 'string' && /^[^<]*(<[?!][^<]*)*<svg[\s>].*<\/svg>/is.test(text);

/** Far more than the app shows at a time. */
const MOST_DRAWINGS = 200;

/**
 * A drawing that marketing has changed comes under a new address, and nobody tells that the old one is
 * no longer needed. So once there are too many, all leave, and come back as they are shown.
 */
async function clearOut(): Promise<void> {
  const addresses = (await AsyncStorage.getAllKeys()).filter((key) => /^https?:/.test(key));
  if (addresses.length > MOST_DRAWINGS) await AsyncStorage.multiRemove(addresses);
}

/**
 * The text of a remote SVG file: from the device's storage, else downloaded and kept there. Gives
 * nothing when the file cannot be had; an error page is never kept for a drawing.
 */
export async function fetchAndCacheSvg(url: string): Promise<string | undefined> {
  if (!url) return undefined;
  const { [url]: stored } = await getDataFromAsync(url);
  if (holdsSvg(stored)) return stored;
  try {
    const reply = await fetch(url);
    const text = reply.ok ? await reply.text() : undefined;
    if (!holdsSvg(text)) return undefined;
    await saveDataToAsync(url, text);
    clearOut().catch(() => undefined);
    return text;
  } catch {
    return undefined;
  }
}

/** Draws a remote SVG file; its place is kept free until it has come, and when it does not come. */
export function VynCachedSVGUri({ uri, width = 0, height = 0, style }: Props) {
  const [xml, setXml] = useState<string>();

  useEffect(() => {
    let isCurrent = true;
    void fetchAndCacheSvg(uri).then((text) => {
      if (isCurrent) setXml(text);
    });
    return () => {
      isCurrent = false;
    };
  }, [uri]);

  // The file's own size would win over the style, so the style's size is handed over as well.
  const styled = StyleSheet.flatten(style) ?? {};
  const size = {
    ...sideOf('width', width || styled.width),
    ...sideOf('height', height || styled.height),
  };
  return xml ? (
    <SvgFile xml={xml} style={style} {...size} />
  ) : (
    <View style={[style, size as ViewStyle]} />
  );
}

const sideOf = (name: 'width' | 'height', side: unknown) =>
  typeof side === 'number' || typeof side === 'string' ? { [name]: side } : {};
