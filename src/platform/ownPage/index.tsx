/*
 * Renders an HTML string in a WebView that takes no touches, and hands it messages through `post`,
 * which both the effect and the load event call. The page can therefore receive the same message
 * twice.
 */
import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { WebView } from 'react-native-webview';
import type { OwnPageProps } from './types';

/** A page that is only looked at: a finger on it scrolls the screen. It answers nothing. */
export function OwnPage({ html, message, title, style }: OwnPageProps) {
  const page = useRef<WebView>(null);
  function post() {
    // An empty string is still posted; only `undefined` is held back.
    if (message !== undefined) page.current?.postMessage(message);
  }
  useEffect(post, [message]);

  return (
    <View accessible role="img" aria-label={title} style={[style, styles.untouched]}>
      <WebView
        ref={page}
        source={{ html }}
        onLoadEnd={post}
        geolocationEnabled={false}
        scalesPageToFit
        scrollEnabled={false}
        overScrollMode="never"
        showsHorizontalScrollIndicator={false}
        showsVerticalScrollIndicator={false}
      />
    </View>
  );
}

/**
 * Stands after the caller's style in the list, so a caller cannot turn touches on again.
 */
const styles = StyleSheet.create({ untouched: { pointerEvents: 'none' } });
