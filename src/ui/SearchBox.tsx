import { StyleSheet, TextInput, type TextInputProps } from 'react-native';
import { COLORS } from './theme';

/** The bordered field into which a search is typed. */
export function SearchBox({ style, ...input }: TextInputProps) {
  return (
    <TextInput
      role="searchbox"
      aria-label="Search text"
      returnKeyType="search"
      autoCorrect={false}
      placeholderTextColor={COLORS.graySubText}
      style={[styles.box, style]}
      {...input}
    />
  );
}

const styles = StyleSheet.create({
  box: {
    height: 44,
    minHeight: 44, // in a browser, a long list below would squeeze it
    paddingHorizontal: 12,
    borderWidth: 1,
    borderColor: COLORS.borderBottom,
    borderRadius: 6,
    outlineColor: COLORS.primary,
    color: COLORS.textNewColor,
    fontSize: 15,
  },
});
