import { CustomTextNew } from '@/ui/CustomTextNew';

/** An advert's status, in parentheses. */
export const Status = ({ text, colour }: { text: string; colour: string }) => (
  <CustomTextNew text={text && `(${text})`} txtColor={colour} txtSize={13} txtWeight="600" />
);
