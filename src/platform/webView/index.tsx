import { View } from 'react-native';
import { WebView } from 'react-native-webview';
import { openAddress } from '../openAddress';
import { isWebAddress, type WebPageProps } from './types';

/** A web page inside a screen, with a spinner until it has loaded. */
export function WebPage({ address, title, style }: WebPageProps) {
  return (
    <View style={style} aria-label={title}>
      {isWebAddress(address) && (
        <WebView
          source={{ uri: address }}
          startInLoadingState
          nestedScrollEnabled
          // What is not on this list the web view would hand to other apps, unchecked.
          originWhitelist={['*']}
          onShouldStartLoadWithRequest={staysInside}
        />
      )}
    </View>
  );
}

function staysInside({ url }: { url: string }) {
  if (isWebAddress(url)) return true;
  void openAddress(url);
  return false;
}
