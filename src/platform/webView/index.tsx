import { useRef } from 'react';
import { View } from 'react-native';
import { WebView } from 'react-native-webview';
import { openAddress } from '../openAddress';
import { isWebAddress, type WebPageProps } from './types';

const hostOf = (address: string) => /^https?:\/\/([^/?#]*)/i.exec(address)?.[1];

/** A web page inside a screen, with a spinner until it has loaded. */
export function WebPage({ address, title, style, staysOnHost = false }: WebPageProps) {
  /** The host of the first page that has loaded. Until then, the address may be sent on to another. */
  const host = useRef<string>(undefined);

  function staysInside({ url, isTopFrame }: { url: string; isTopFrame?: boolean }) {
    // iPhones also ask for the frames of a page, which load without a press. Android does not, and leaves this out.
    if (isTopFrame === false) return isWebAddress(url);
    const isForeign = staysOnHost && host.current !== undefined && host.current !== hostOf(url);
    if (isWebAddress(url) && !isForeign) return true;
    void openAddress(url);
    return false;
  }

  return (
    <View style={style} aria-label={title}>
      {isWebAddress(address) && (
        <WebView
          source={{ uri: address }}
          startInLoadingState
          nestedScrollEnabled
          // Or a page would get the position unasked, as the app itself may have it.
          geolocationEnabled={false}
          // What is not on this list the web view would hand to other apps, unchecked.
          originWhitelist={['*']}
          onLoad={({ nativeEvent }) => void (host.current ??= hostOf(nativeEvent.url))}
          onShouldStartLoadWithRequest={staysInside}
        />
      )}
    </View>
  );
}
