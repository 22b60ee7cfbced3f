import { useEffect, useRef } from 'react';
import { View } from 'react-native';
import type { OwnPageProps } from './types';

/** The frame is of no origin: its scripts reach neither the app nor what the app has stored. */
export function OwnPage({ html, message, title, style }: OwnPageProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  function post() {
    if (message !== undefined) frame.current?.contentWindow?.postMessage(message, '*');
  }
  useEffect(post, [message]);

  return (
    <View style={style}>
      <iframe
        ref={frame}
        srcDoc={html}
        sandbox="allow-scripts"
        title={title}
        tabIndex={-1}
        onLoad={post}
        style={{ width: '100%', height: '100%', border: 0, pointerEvents: 'none' }}
      />
    </View>
  );
}
