import RenderHtml, { type RenderHTMLProps } from '@native-html/render';
import { useMemo } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { Announcement } from '@/features/dashboards/public';
import { trimmed } from '@/network/answers';
import { useGoBack, type ScreenProps } from '@/patterns/screens';
import { openAddress } from '@/platform/openAddress';
import { ContainerNew } from '@/ui/ContainerNew';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { IconButton } from '@/ui/IconButton';
import { COLORS, SIZES } from '@/ui/theme';

const MARGIN = 16;

// The renderer makes plain views of the HTML: it has no way to run a script. It is heavy, which is
// why this screen is a subject of its own, and loaded when the first notice is opened.
const drawing = {
  contentWidth: SIZES.width,
  computeEmbeddedMaxWidth: (width) => width - 2 * MARGIN,
  baseStyle: {
    paddingHorizontal: MARGIN,
    color: COLORS.textNewColor,
    fontSize: 15,
    lineHeight: 23,
  },
  tagsStyles: {
    a: { color: COLORS.blue, textDecorationColor: COLORS.blue },
    // What is pasted from a word processor brings the width of its paper along.
    ...Object.fromEntries(['p', 'div', 'table'].map((tag) => [tag, { maxWidth: '100%' }])),
  },
  ignoredDomTags: ['script', 'style', 'iframe', 'object', 'embed'],
  renderersProps: { a: { onPress: (_event, address) => void openAddress(address) } },
} satisfies Omit<RenderHTMLProps, 'source'>;

export function NoticeDetails({ route }: ScreenProps<{ item: Announcement }>) {
  const close = useGoBack();
  const title = trimmed(route.params.item?.strTitle);
  const html = trimmed(route.params.item?.strDetails);
  const source = useMemo(() => ({ html }), [html]);

  return (
    <ContainerNew isScrollView={false}>
      <View style={styles.head}>
        <CustomTextNew text="Notice Details" role="heading" txtSize={16} txtWeight="600" subTxt />
        <IconButton name="close" label="Close" onPress={close} />
      </View>
      {title !== '' && (
        <View style={styles.notice}>
          <CustomTextNew text={title} role="heading" txtStyle={styles.title} />
          <ScrollView contentContainerStyle={styles.body}>
            {html !== '' && <RenderHtml source={source} {...drawing} />}
          </ScrollView>
        </View>
      )}
    </ContainerNew>
  );
}

const styles = StyleSheet.create({
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: 56,
    paddingLeft: MARGIN,
    paddingRight: 6,
    borderBottomWidth: 1,
    borderBottomColor: COLORS.iconGrayBackground,
  },
  // The system's bars may leave less than that.
  notice: { flexShrink: 1, height: SIZES.height / 1.1 },
  title: {
    padding: MARGIN,
    paddingBottom: 4,
    color: COLORS.textNewBold,
    fontSize: 20,
    lineHeight: 28,
    fontWeight: '700',
  },
  body: { paddingBottom: 24 },
});
