/*
 * Collects the details of a referred company in four cards and saves them as a CRM lead. The form
 * holds raw input, texts and chosen options, until it is sent; `leadOf` then joins it with the
 * user's details into the body the server gets. The server's own text is shown after saving where
 * there is one to show, with a fallback for failures.
 */
import { useForm } from 'react-hook-form';
import { useAction } from '@/patterns/acting/useAction';
import { serverText, serverTextOr } from '@/patterns/acting/words';
import { CardForm } from '@/patterns/forms/CardForm';
import { useUser } from '@/session/useUser';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { notBelowZero } from '@/ui/fields/figures';
import { budgetBandOptions, industryOptions, leadOf, type LeadValues } from './lead';
import { cRMLeadAccountSaveForQuillmoran } from './operations';

/**
 * Plain function, not a component: it returns the element that goes into a card's `above`.
 */
const heading = (text: string) => (
  <CustomTextNew text={text} role="heading" txtSize={18} txtWeight="500" />
);

/**
 * Spread into each required text field. `as const` keeps `as` the literal 'text' instead of
 * widening it to string, which a field type told apart by `as` would not accept.
 */
const text = { as: 'text', required: true } as const;
/**
 * For the head and branch counts. The value stays a text in the form, and `leadOf` turns it into a
 * number, so the check against negatives has to happen here: '-2' would pass through the
 * conversion as -2.
 */
const count = {
  as: 'wholeNumber',
  required: true,
  refuse: notBelowZero({ field: 'emptied' }),
} as const;

export function MakeCustomerIR() {
  const user = useUser();
  // No default values are given, so untouched fields are undefined, and `leadOf` has to cope with
  // that.
  const form = useForm<LeadValues>();
  // The body is built inside `call`, when the action runs, so its dates are those of sending and
  // not of opening the screen.
  const save = useAction({
    call: (values: LeadValues) => cRMLeadAccountSaveForQuillmoran(leadOf(values, user)),
    says: { done: serverText, otherwise: serverTextOr('Something Went Wrong!') },
    back: 1,
  });
  // Each `name` has to be a key of `LeadValues`, odd spellings such as `noOFemployee` and
  // `tentiativeBudget` included; `leadOf` reads the same keys. The inner array groups the two
  // counts. Email and challenges are the two fields without `required`.
  return (
    <CardForm
      title="Make a Customer (IR)"
      form={form}
      cancel="Cancel"
      button="Save"
      onSend={save.run}
      busy={save.busy}
      cards={[
        {
          above: heading('Company Info:'),
          fields: [
            { ...text, name: 'companyName', label: 'Company Name' },
            {
              name: 'industry',
              as: 'choice',
              label: 'Industry',
              required: true,
              options: industryOptions,
            },
            [
              { ...count, name: 'noOFemployee', label: 'No. Of Employee' },
              { ...count, name: 'noBranch', label: 'No. Branch' },
            ],
            { ...text, name: 'address', label: 'Address' },
          ],
        },
        {
          above: heading('Features Needs & Budget:'),
          fields: [
            {
              name: 'tentiativeBudget',
              as: 'choice',
              label: 'Tentative Budget',
              required: true,
              options: budgetBandOptions,
            },
            {
              ...text,
              name: 'describeFunctionalities',
              label: 'Describe the functionalities & feature needs',
            },
          ],
        },
        {
          above: heading('Contact Person:'),
          fields: [
            { ...text, name: 'contactPersonName', label: 'Name' },
            { name: 'mobileNo', as: 'phone', label: 'Mobile No.', required: true },
            { name: 'email', as: 'email', label: 'Email' },
          ],
        },
        {
          above: heading('Current Practice:'),
          fields: [
            {
              ...text,
              name: 'softwareUsing',
              label: 'Which software are you currently using?',
            },
            {
              name: 'challenges',
              as: 'text',
              label: 'What is the current challenges you are facing?',
            },
          ],
        },
      ]}
    />
  );
}
