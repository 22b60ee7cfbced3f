import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Page, type PageProps } from '@/patterns/Page';
import { CustomButtonNew } from '@/ui/CustomButtonNew';
import { Icon } from '@/ui/Icon';

type Props = PageProps & { isLoading: boolean; onNext: () => void; children: ReactNode };

/** The page on which a partner gives a login: the fields, then "NEXT". */
export const LoginPage = ({ isLoading, onNext, children, ...page }: Props) => (
  <Page {...page} isKeyboardAware>
    <View style={styles.fields}>
      {children}
      <CustomButtonNew
        btnText="NEXT"
        isLoading={isLoading}
        onBtnPress={onNext}
        btnstyle={styles.next}
      />
    </View>
  </Page>
);

/** To be spread into the field of the login id. */
export const loginIdLook = {
  autoCapitalize: 'none',
  autoCorrect: false,
  autoComplete: 'username',
  keyboardType: 'email-address',
  leftIcon: () => <Icon name="person-outline" size={22} />,
} as const;

const styles = StyleSheet.create({
  fields: { gap: 20, paddingHorizontal: '5%', paddingTop: 40 },
  next: { height: 48, marginTop: 20 },
});
