/*
 * Holds four sections of the company form: name and owners, business details, yearly turnover and
 * business areas. They all work on the one CompanyForm that CustomerRegForm passes down, and keep
 * no state of their own. The types and natures of business are the exception to where answers
 * live: they are chosen in the look-ups, and CustomerRegForm merges them into the form's values
 * when it submits.
 */
import { clock } from '@/platform/clock';
import { CustomDropDownNew } from '@/ui/fields/CustomDropDownNew';
import type { DropDownOption } from '@/ui/fields/options';
import { showToast } from '@/ui/toast';
import { Block, Radios, RowList, Section, STAR, STARRED_TEXT } from './parts';
import type { CompanyForm } from './useCompanyForm';
import type { LookUps } from './useLookUps';

type Props = { of: CompanyForm; lists: LookUps };

/**
 * Compared with the header's intPartnerTypeId; it has to match the id of "Customer" in
 * PartnerTypeSheet.
 */
const CUSTOMER = 2;

const AMOUNT = { as: 'number' } as const;

export function NameAndAddress({ of, lists }: Props) {
  // Returns the words of a refusal, or undefined to let the row be added. With "Proprietors"
  // chosen, a count of 0 passes and a count of 1 is refused; with another ownership type, or none,
  // any count passes.
  function refuseOwner(count: number) {
    // Read when asked, so the latest choice counts without watching the field. The match is on the
    // label, not the value: if the option is worded differently, the limit no longer applies.
    const hasOneOwner = of.form.getValues('ownershipType')?.label === 'Proprietors';
    return hasOneOwner && count > 0 ? 'You can not add more Proprietors!' : undefined;
  }

  return (
    <Section title="Business Name & Address">
      <Block
        of={of}
        fields={[
          of.header.intPartnerTypeId === CUSTOMER && {
            name: 'businessUnit',
            as: 'choice',
            label: 'Business Unit',
            from: lists.businessUnits,
          },
          { name: 'fullNameOfTheCompany', label: 'Full Name of the Company', ...STARRED_TEXT },
          { name: 'officeAddress', label: 'Office Address', ...STARRED_TEXT },
          { name: 'warehouseAddress', label: 'Warehouse Address', ...STARRED_TEXT },
          { name: 'mobileNumber', as: 'text', label: 'Mobile Number', required: true },
          { name: 'emailAddress', as: 'text', label: 'Email Address' },
          { name: 'webAddress', as: 'text', label: 'Web Address' },
          {
            name: 'ownershipType',
            as: 'choice',
            label: 'Ownership Type',
            from: lists.ownershipTypes,
          },
        ]}
      />
      <RowList
        of={of}
        list="ownership"
        noun="proprietor"
        refuse={refuseOwner}
        fields={(at) => [
          { name: `ownership.${at}.propeietorName`, label: 'Proprietor Name', ...STARRED_TEXT },
          {
            name: `ownership.${at}.propeietorAddress`,
            label: 'Proprietor Address',
            ...STARRED_TEXT,
          },
          {
            name: `ownership.${at}.propeietorMobileNumber`,
            label: 'Proprietor Mobile Number',
            ...STARRED_TEXT,
          },
        ]}
      />
    </Section>
  );
}

/**
 * The radios take their options from the look-ups and name no form field, so form.getValues() does
 * not have to contain the current choice. Whoever needs it reads `chosen` from the lists, as the
 * submit does.
 */
export const BusinessDetails = ({ of, lists }: Props) => (
  <Section title="Company/Business Details & Financial Data">
    <Radios
      of={of}
      question="Please select your type of Business"
      options={lists.typeOfBusiness.options}
      from={lists.typeOfBusiness.list}
    />
    <Radios
      of={of}
      question="Please select your nature of Business"
      options={lists.natureOfBusiness.options}
      from={lists.natureOfBusiness.list}
    />
    <Block
      of={of}
      fields={[
        { name: 'establishmentDate', as: 'date', label: 'Establishment Date', ...STAR },
        { ...AMOUNT, name: 'businessInvestment', label: 'Business Investment (In Taka)' },
        {
          name: 'totalNumberOfEmployees',
          as: 'wholeNumber',
          label: 'Total Number of Employees',
        },
      ]}
    />
  </Section>
);

export function AnnualTurnOver({ of }: { of: CompanyForm }) {
  const { control, getValues, setValue } = of.form;
  const thisYear = clock.now().getFullYear();
  // Oldest first, as texts: in 2024 this gives "2021", "2022", "2023" and "2024". Each serves as
  // both value and label of an option.
  const years = [3, 2, 1, 0].map((ago) => String(thisYear - ago));

  /** A year that another row shows is refused. */
  function handleYearChange(at: number, option: DropDownOption) {
    // The row itself is left out, so picking its own year again is not refused.
    const others = getValues('annualTurnOver').filter((_, other) => other !== at);
    const isTaken = others.some(({ year }) => year?.value === option.value);
    // With "2023" in row 0, picking "2023" in row 1 sets row 1 back to null, while row 0 keeps its
    // year. A free year is stored as the whole option, not just its text.
    setValue(`annualTurnOver.${at}.year`, isTaken ? null : option);
    if (!isTaken) return;
    // An amount left behind would belong to no year, so it goes together with the refused pick.
    setValue(`annualTurnOver.${at}.turnOverAmount`, '');
    showToast('You already select this year before!', 'warning');
  }

  // The year is a ready-made element and not a field description, because it needs its own
  // onChange. It therefore has to be disabled by hand once the form was sent.
  return (
    <Section title="Annual turn over (last 3 years)">
      <RowList
        of={of}
        list="annualTurnOver"
        noun="turnover"
        most={3}
        fields={(at) => [
          <CustomDropDownNew
            key={at}
            control={control}
            name={`annualTurnOver.${at}.year`}
            label="Year"
            data={years.map((year) => ({ value: year, label: year }))}
            isDisable={of.wasSent}
            onChange={(option) => handleYearChange(at, option)}
          />,
          { ...AMOUNT, name: `annualTurnOver.${at}.turnOverAmount`, label: 'Taka' },
        ]}
      />
    </Section>
  );
}

export const MainBusinessAreas = ({ of }: { of: CompanyForm }) => (
  <Section title="Main Business area( name of the product/service at present)">
    <RowList
      of={of}
      list="mainBusinessArea"
      noun="business area"
      fields={(at) => [
        { name: `mainBusinessArea.${at}.businessAreaName`, as: 'text', label: 'Name' },
      ]}
    />
  </Section>
);
