import { StyleSheet } from 'react-native';
import { recruitURL } from '@/config';
import { Page } from '@/patterns/Page';
import { WebPage } from '@/platform/webView';
import { SIZES } from '@/ui/theme';

/** Candidates sign up on the recruiting service's own page. The app reads nothing from it. */
export const WebviewForEmpReg = () => (
  <Page title="Tarvenne" isScrollView={false}>
    <WebPage
      address={`${recruitURL}/candidateSignUp`}
      title="Candidate sign-up"
      style={styles.page}
    />
  </Page>
);

const styles = StyleSheet.create({ page: { flex: 1, maxHeight: SIZES.height } });
