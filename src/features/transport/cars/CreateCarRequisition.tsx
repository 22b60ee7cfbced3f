/*
 * Collects a new car requisition: the journey in a form, and the travellers in a list of chosen
 * people kept beside it. The two meet only on sending, when the refusal check and the request body
 * each get the form values, the people and the user. The pickup points are the link between them:
 * they are form values, but stored under a key made from the person. A press on the button runs
 * the field rules first, then the refusal check, and only then the call.
 */
import { useForm, useWatch, type UseFormReturn } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { useAction } from '@/patterns/acting/useAction';
import { Fields } from '@/patterns/forms/Fields';
import { Page } from '@/patterns/Page';
import { useChosenPeople, type ChosenPeople } from '@/patterns/people/chosen';
import { useUser } from '@/session/useUser';
import { Band } from '@/ui/Band';
import { BlockHead } from '@/ui/blocks';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { CustomInputNew } from '@/ui/fields/CustomInputNew';
import { Spot } from '@/ui/fields/Spot';
import { nameAndId, orText } from '@/ui/format/fallbacks';
import { Icon } from '@/ui/Icon';
import { IconButton } from '@/ui/IconButton';
import { Rule } from '@/ui/Lines';
import { PersonRow } from '@/ui/PersonRow';
import { COLORS } from '@/ui/theme';
import { GroupChoice } from '../GroupChoice';
import { createStuffBusBooking } from './operations';
import { NEW_REQUEST, pickupKey, refusalOf, requestBody, TOUR_TYPES } from './request';
import type { RequestValues } from './request';

type Form = UseFormReturn<RequestValues>;

export function CreateCarRequisition() {
  const user = useUser();
  // The defaults matter from the first render on, because the group and the start date are watched
  // and drawn before the user has touched anything.
  const form = useForm<RequestValues>({ defaultValues: NEW_REQUEST });
  // The chosen people are no form values, so the form cannot clear them. That is why people.end is
  // handed over twice: to the page for leaving, and to the action for after the sending.
  const people = useChosenPeople('car', ['AttendeOfMeeting', { isCarRequisition: true }], {
    outlasts: true,
  });
  // Only these two values are needed while drawing. If the start date moves from the 10th to the
  // 12th, the watch draws the page again and the end date field gets the 12th as its earliest day.
  const [group, startDate] = useWatch({ control: form.control, name: ['group', 'startDate'] });

  const send = useAction({
    // The field rules see one field at a time; what depends on the travellers or on the user is
    // checked here. The values come from handleSubmit, the people and the user from the current
    // render.
    refuse: (values: RequestValues) => refusalOf(values, people.lines, user),
    call: (values) => createStuffBusBooking(requestBody(values, people.lines, user)),
    says: {
      done: 'Request Send Successfully!',
      otherwise: 'Something Went Wrong!',
      tone: 'warning',
    },
    after: people.end,
    back: 1,
  });

  // During the sending the button is taken away, so a second press cannot send the requisition
  // twice. handleSubmit returns a promise that nobody waits for here, hence the void.
  return (
    <Page
      title="New Requisition"
      onLeave={people.end}
      form={form}
      isHeld={send.busy}
      isFloatBottomButton={!send.busy}
      btnText="Send Request"
      singleFloatBtmBtnPress={() => void form.handleSubmit(send.run)()}
    >
      <View style={styles.block}>
        <GroupChoice value={group} onChange={(chosen) => form.setValue('group', chosen)} isPill />
        <BlockHead title="Journey Start/End Info" />
        <Fields
          form={form}
          fields={[
            { ...TEXT, name: 'startPoint', label: 'Start Point' },
            [
              { name: 'startDate', as: 'date', label: 'Start Date', required: true },
              { name: 'startTime', as: 'time', label: 'Start Time', required: true },
            ],
            { ...TEXT, name: 'destination', label: 'Destination' },
            [
              {
                name: 'endDate',
                as: 'date',
                label: 'End Date',
                required: true,
                earliest: startDate,
              },
              { name: 'endTime', as: 'time', label: 'End Time', required: true },
            ],
            { ...TEXT, as: 'lines', name: 'purpose', label: 'Purpose (In Details)' },
            {
              name: 'tourType',
              as: 'choice',
              label: 'Tour Type',
              required: true,
              options: TOUR_TYPES,
            },
          ]}
        />
      </View>
      <Band />
      <Travellers form={form} people={people} />
    </Page>
  );
}

/**
 * Spread first in a field, so that later keys win: the purpose becomes 'lines' instead of 'text'
 * but stays required. The const assertion keeps 'text' a literal type, where a plain string would
 * be too wide for a field kind.
 */
const TEXT = { as: 'text', required: true } as const;

type TravellersProps = { form: Form; people: ChosenPeople };

/**
 * One box for each chosen person, keyed by employee id, so removing one leaves the inputs of the
 * others in place. react-hook-form keeps the value of a field that leaves the screen unless told
 * to unregister it, so pickups may hold more entries than there are people; the list of people
 * says who travels.
 */
const Travellers = ({ form, people }: TravellersProps) => (
  <View style={styles.block}>
    <BlockHead
      title="Carpooling"
      hint="Add individuals who are traveling in the Same destination"
      action={{ text: 'Add Employee', icon: 'add', onPress: people.open }}
    />
    <CustomTextNew text={`Total ${people.lines.length} people are selected`} txtWeight="600" />
    {people.lines.map((person) => {
      const name = nameAndId(person.EmployeeName, person.EmployeeId);
      // react-hook-form reads the dot as nesting, so the text lands in pickups under the person's
      // key. Whoever reads it back must build the key with pickupKey too. The const assertion
      // keeps the template type, which a field path needs.
      const field = `pickups.${pickupKey(person)}` as const;
      return (
        <Spot key={person.EmployeeId} style={styles.traveller}>
          <PersonRow
            photo={person.intProfilePicFileUrlId}
            name={name}
            lines={[orText(person.DesignationName)]}
            right={
              <IconButton
                removes
                name="close"
                label={`Remove ${name}`}
                size={20}
                color={COLORS.graySubText}
                onPress={() => people.remove(person)}
                style={styles.remove}
              />
            }
          />
          <Rule />
          <View style={styles.pickup}>
            <Icon name="place" size={22} color={COLORS.primary} />
            <CustomInputNew
              name={field}
              control={form.control}
              rules={{ required: true }}
              label="Pickup Point"
              aria-label={`Pickup Point of ${name}`}
              inputMainStyle={styles.grow}
            />
          </View>
        </Spot>
      );
    })}
  </View>
);

const styles = StyleSheet.create({
  block: { gap: 16, paddingHorizontal: 16, paddingVertical: 16 },
  traveller: { gap: 10, padding: 12, borderRadius: 10, backgroundColor: COLORS.newGray },
  remove: { alignSelf: 'flex-start', marginTop: -8, marginRight: -8 },
  pickup: { flexDirection: 'row', alignItems: 'flex-end', gap: 10 },
  grow: { flex: 1 },
});
