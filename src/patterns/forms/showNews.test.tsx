/*
 * Draws a text, a choice and a date with stored values, then gives `showNews` a record in which
 * all three are undefined, and checks both the screen and the form's values.
 */
import { act, render, screen } from '@testing-library/react-native';
import { useForm, type UseFormReturn } from 'react-hook-form';
import { Fields } from './Fields';
import { showNews } from './showNews';

const CAR = { value: 3, label: 'Car' };
type Values = { place?: string; by?: typeof CAR | null; day?: Date | null };

test('what a record no longer has goes from the screen, too', async () => {
  // Serves as the form's defaults and as the earlier record, so each field counts as untouched and
  // takes the news.
  const before = { place: 'Depot', by: CAR, day: new Date('2026-03-05') };
  let form!: UseFormReturn<Values>;
  function Trip() {
    form = useForm<Values>({ defaultValues: before });
    return (
      <Fields
        form={form}
        fields={[
          { name: 'place', as: 'text', label: 'Place' },
          { name: 'by', as: 'choice', label: 'By', options: [CAR] },
          { name: 'day', as: 'date', label: 'Day' },
        ]}
      />
    );
  }
  render(<Trip />);
  await act(async () =>
    showNews(form, before, { place: undefined, by: undefined, day: undefined }),
  );
  expect(screen.getByLabelText('Place').props.value).toBe('');
  expect(screen.queryByText('Car')).toBeNull();
  expect(screen.queryByText(/2026/)).toBeNull();
  // Undefined does not stay in the form: the text becomes '' and the other two null.
  expect(form.getValues()).toEqual({ place: '', by: null, day: null });
});
