import { CommonActions, type NavigationState } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { judge } from '@/network/judge';
import { useAction } from '@/patterns/acting/useAction';
import { useAsksToLeave } from '@/patterns/leaving/useAsksToLeave';
import { Page } from '@/patterns/Page';
import type { ScreenProps } from '@/patterns/screens';
import { useLatest } from '@/patterns/useLatest';
import { showToast } from '@/ui/toast';
import { readDraft } from '../draft';
import { updateRegistration } from '../operations';
import { readBack } from '../signInPartner';
import { BankDetails } from './BankDetails';
import { AnnualTurnOver, BusinessDetails, MainBusinessAreas, NameAndAddress } from './Business';
import { ComplianceDocuments } from './ComplianceDocuments';
import { MajorCustomers } from './MajorCustomers';
import { Questions } from './Questions';
import { approvalRequest, faultOf } from './request';
import { useCompanyForm } from './useCompanyForm';
import { useLookUps } from './useLookUps';
import { usePapers } from './usePapers';

/** Its "Next" would set a request that is out, or may be, back to an earlier stage. */
function withoutIdStep(state: NavigationState) {
  const routes = state.routes.filter(({ name }) => name !== 'CustomerRegNID');
  return CommonActions.reset({ ...state, routes, index: routes.length - 1 });
}

/** The partner's company. Once it has been sent for approval, the same form shows what was sent. */
export function CustomerRegForm({ navigation }: ScreenProps) {
  const { whenFilled, ...of } = useCompanyForm();
  const lists = useLookUps(of.header);
  const listsNow = useLatest(lists);
  const papers = usePapers();
  const accepted = useRef<string>(undefined);
  useAsksToLeave(() => !accepted.current && of.hasGathered());

  const submit = useAction({
    refuse() {
      const { typeOfBusiness, natureOfBusiness } = lists;
      const isUnseen = typeOfBusiness.isUnseen || natureOfBusiness.isUnseen;
      return isUnseen
        ? 'The types or natures of business have not been loaded. Please try again there.'
        : undefined;
    },
    async call() {
      // The request can be made only once: it must not leave without a paper that is on its way.
      await papers.settled();
      const company = {
        ...of.form.getValues(),
        typeOfBusiness: listsNow.current.typeOfBusiness.chosen,
        natureOfBusiness: listsNow.current.natureOfBusiness.chosen,
      };
      const fault = faultOf(company);
      if (fault) return showToast(fault, 'warning');

      const { header } = readDraft();
      if (header.intRegistrationId !== of.header.intRegistrationId) return; // another partner's by now
      const request = approvalRequest(company, header);
      // The form stays if an accepted request cannot be read back. Pressed again, it only reads.
      const wording = JSON.stringify(request);
      if (wording !== accepted.current) {
        accepted.current = undefined;
        const { is } = judge(await updateRegistration(request));
        if (is === 'done' || is === 'none') navigation.dispatch(withoutIdStep);
        if (is !== 'done') return showToast('Something Went Wrong!', 'warning');
        accepted.current = wording;
        of.form.reset(of.form.getValues()); // nothing of it is unsaved any more
      }

      const { isFound } = await readBack(request.header);
      // Replaced, so that the status page opens the form anew, on what the server has stored.
      if (isFound && navigation.isFocused()) navigation.replace('CustomerRegProfile');
      showToast('Updated successfully!', 'success');
    },
    as: () => ({ is: 'done' }), // it has told itself what came of it
    says: {},
  });

  // Whoever leaves while it is sent must not find that step either.
  const isSending = useLatest(submit.busy);
  useEffect(
    () => () => {
      if (isSending.current) navigation.dispatch(withoutIdStep);
    },
    [isSending, navigation],
  );

  return (
    <Page
      title="Company Registration"
      isRefresh
      form={of.form}
      isHeld={submit.busy}
      isFloatBottomButton={!of.wasSent}
      btnText="Send for Approval"
      btnTextAndStyle={styles.send}
      singleFloatBtmBtnDisable={submit.busy}
      singleFloatBtmBtnPress={() => whenFilled(submit.run)}
    >
      <View style={styles.page}>
        <NameAndAddress of={of} lists={lists} />
        <BusinessDetails of={of} lists={lists} />
        <AnnualTurnOver of={of} />
        <MainBusinessAreas of={of} />
        <MajorCustomers of={of} papers={papers} types={lists.customerTypes} />
        <BankDetails of={of} />
        <ComplianceDocuments of={of} papers={papers} />
        <Questions of={of} />
      </View>
      {papers.overlay}
    </Page>
  );
}

const styles = StyleSheet.create({
  page: { gap: 28, paddingHorizontal: 16, paddingTop: 20, paddingBottom: 32 },
  send: { width: '92%', left: '4%' },
});
