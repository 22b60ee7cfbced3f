import { StyleSheet } from 'react-native';
import { erpUlvoURL, kyvURL, viewerURL } from '@/config';
import type { Id } from '@/network/answers';
import { Page } from '@/patterns/Page';
import type { ScreenProps } from '@/patterns/screens';
import { WebPage } from '@/platform/webView';
import { orText } from '@/ui/format/fallbacks';
import { COLORS } from '@/ui/theme';

type Params = {
  fileId: Id;
  fileName?: Id;
  /** The file lies in the ERP's store, not in the client edition's. Never in the user's tenant's. */
  isExpenseApproval?: boolean;
};

/** The app does not draw a PDF itself: an online viewer fetches it from its download address. */
export default function PDFViewer({ route }: ScreenProps<Params>) {
  const fileId = orText(route.params.fileId);
  const title = orText(route.params.fileName, 'Document');
  const download = route.params.isExpenseApproval
    ? `${erpUlvoURL}/domain/Document/DownlloadFile`
    : `${kyvURL}/api/Document/DownloadFile`;

  // The viewer takes the address unescaped, but undoes escapes once. So the id is escaped twice, and
  // an "&" or "#" in a file's name stays part of it. Numbers and plain names do not change.
  const id = encodeURIComponent(encodeURIComponent(fileId));
  const address = `${viewerURL}/viewerng/viewer?embedded=true&url=${download}?id=${id}`;

  return (
    <Page title={title} isScrollView={false}>
      {fileId ? (
        <WebPage address={address} title={title} staysOnHost style={styles.viewer} />
      ) : null}
    </Page>
  );
}

const styles = StyleSheet.create({ viewer: { flex: 1, backgroundColor: COLORS.white } });
