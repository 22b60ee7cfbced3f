import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { isWebAddress, type WebPageProps } from './types';

/** A web page inside a screen, with a spinner until it has loaded. */
export function WebPage({ address, title = 'Web page', style }: WebPageProps) {
  const [loaded, setLoaded] = useState<string>();
  if (!isWebAddress(address)) return <View style={style} />;
  return (
    <View style={style}>
      {/* No `sandbox`: browsers refuse to show a PDF inside such a frame. */}
      <iframe
        src={address}
        title={title}
        referrerPolicy="no-referrer"
        onLoad={() => setLoaded(address)}
        style={{ flex: 1, width: '100%', border: 0 }}
      />
      {loaded !== address && <ActivityIndicator size="large" color="gray" style={styles.spinner} />}
    </View>
  );
}

const styles = StyleSheet.create({
  spinner: { position: 'absolute', top: 120, alignSelf: 'center' },
});
