import { useState } from 'react';
import type { FieldValues } from 'react-hook-form';
import { Icon } from '../Icon';
import { IconButton } from '../IconButton';
import { CustomInputNew, type InputProps } from './CustomInputNew';

/** A text field with a lock at the left, and at the right an eye that shows what was typed. */
export function PasswordInput<Form extends FieldValues>(props: InputProps<Form>) {
  const [hidden, setHidden] = useState(true);
  return (
    <CustomInputNew
      secureTextEntry={hidden}
      autoCapitalize="none"
      autoCorrect={false}
      leftIcon={() => <Icon name="lock-outline" size={22} />}
      rightIcon={() => (
        <IconButton
          name={hidden ? 'eye-off' : 'eye'}
          label={hidden ? 'Show characters' : 'Hide characters'}
          size={22}
          onPress={() => setHidden(!hidden)}
        />
      )}
      {...props}
    />
  );
}
