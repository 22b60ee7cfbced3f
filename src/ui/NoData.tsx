/*
 * Shows a picture with a centred text where a list has no records, judged by the count it is
 * given.
 */
import { Image, StyleSheet, View } from 'react-native';
import { IMAGES } from '@/assets/images';
import { CustomTextNew } from './CustomTextNew';

type Props = {
  /** The number of records: any but 0 hides the block. */
  data?: number;
  text?: string;
};

export function NoData({ data, text = 'No Data Found' }: Props) {
  // A count left out is falsy like 0, so the block shows then too; 3 records hide it.
  const hasRecords = Boolean(data);
  if (hasRecords) return null;
  return (
    <View style={styles.block}>
      <Image source={IMAGES.NoDataImage} resizeMode="contain" aria-hidden style={styles.picture} />
      <CustomTextNew text={text} txtAlign="center" />
    </View>
  );
}

const styles = StyleSheet.create({
  block: { width: '100%', alignItems: 'center', gap: 10, marginTop: 20 },
  picture: { width: 130, height: 90 },
});
