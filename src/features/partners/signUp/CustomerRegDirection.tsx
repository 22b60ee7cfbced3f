/*
 * Welcomes a new partner and leads on to the sign-up with a partner type. The type comes from the
 * route until another is picked in the sheet. Starting without one opens the sheet instead.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Page } from '@/patterns/Page';
import type { ScreenProps } from '@/patterns/screens';
import { Box } from '@/ui/Box';
import { CustomButtonNew } from '@/ui/CustomButtonNew';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { Icon } from '@/ui/Icon';
import { COLORS } from '@/ui/theme';
import { PartnerTypeSheet, type PartnerType } from '../PartnerTypeSheet';

export function CustomerRegDirection(props: ScreenProps<{ partnerType: PartnerType }>) {
  const { route, navigation } = props;
  const [picked, setPicked] = useState<PartnerType>();
  const [isChoosing, setIsChoosing] = useState(false);
  // A pick wins over the route's type and lasts as long as this screen. The route has to bring a
  // params object even when it brings no type, as this line reads into it on the first render.
  const partnerType = picked ?? route.params.partnerType;

  function start() {
    // Choosing in the sheet merely sets `picked`, so the partner presses the button again to go on
    // with the new type.
    if (partnerType) navigation.navigate('CustomerRegSignUp', { partnerType });
    else setIsChoosing(true);
  }

  return (
    <Page title="Registration">
      <View style={styles.page}>
        <CustomTextNew
          text="Welcome To Vusk Resource"
          role="heading"
          txtSize={30}
          txtWeight="500"
          txtAlign="center"
        />
        <CustomTextNew
          text="N.B: Please review the instructions throughly and complete the forms accurately."
          txtSize={16}
          lineHight={24}
          txtAlign="center"
        />
        <View style={styles.ways}>
          <CustomButtonNew btnText="Let's Started" onBtnPress={start} btnstyle={styles.start} />
          <Box onPress={() => setIsChoosing(true)} style={styles.change}>
            <CustomTextNew text="Change Business Partner Type" txtColor={COLORS.primary} />
          </Box>
        </View>
      </View>
      <PartnerTypeSheet
        open={isChoosing}
        onClose={() => setIsChoosing(false)}
        onChoose={setPicked}
        mark={
          <View style={styles.badge}>
            <Icon name="work" size={20} color={COLORS.white} />
          </View>
        }
      />
    </Page>
  );
}

/**
 * The two buttons take 55% and 35% of the row, which leaves 10% between them.
 */
const styles = StyleSheet.create({
  page: { gap: 20, paddingHorizontal: 16, paddingTop: 56 },
  ways: { flexDirection: 'row', justifyContent: 'space-between', marginTop: 20 },
  start: { width: '55%', minHeight: 48, borderWidth: 1, borderColor: COLORS.primary },
  change: { width: '35%', justifyContent: 'center' },
  badge: { padding: 10, borderRadius: 20, backgroundColor: COLORS.darkgray },
});
