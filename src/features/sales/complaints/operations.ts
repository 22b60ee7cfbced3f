/*
 * Holds the requests for complaints and the types they exchange. The list, the issue types and the
 * products of a channel are read; `createComplaint` turns the form's values into the body that is
 * posted. All of them go to the same root, and the user's account and business unit limit the list
 * and the products.
 */
import { erpQuillmoranURL } from '@/config';
import { asNumber, type Answered, type Id } from '@/network/answers';
import { apiEndpoints } from '@/network/apiEndpoints';
import { operation } from '@/network/operation';
import type { ProcurementFileRecord } from '@/patterns/files/procurementStore';
import type { UserInfo } from '@/store/models/user';
import type { DropDownOption } from '@/ui/fields/options';

type ComplaintRow = Answered<{
  requestDateTime: string;
  complainNo: string | number;
  issueTitle: string;
  complainCategoryName: string;
  status: string;
}>;

export const getComplaints = operation<[user: UserInfo], ComplaintRow[]>({
  get: apiEndpoints.ComplainLandingPasignationApps,
  at: erpQuillmoranURL,
  // The list is asked for as a single page of up to 1000 rows.
  query: (user) => ({
    accountId: user.intAccountId,
    businessUnitId: user.intBusinessUnitId,
    userReferenceId: user.intEmployeeId,
    pageNo: 1,
    pageSize: 1000,
  }),
  take: 'data',
});

/**
 * The label of the chosen type matters beyond the form: it is sent along as
 * `complainCategoryName`, the field the list shows.
 */
export const getIssueTypes = operation<[], DropDownOption[]>({
  get: apiEndpoints.ComplainCategory,
  at: erpQuillmoranURL,
});

export const getProductsOfChannel = operation<[user: UserInfo, channel: Id], DropDownOption[]>({
  get: apiEndpoints.GetItemSalesByChanneldDDL,
  at: erpQuillmoranURL,
  query: (user, distributionChannelId) => ({
    accountId: user.intAccountId,
    businessUnitId: user.intBusinessUnitId,
    distributionChannelId,
  }),
});

/**
 * What the form holds, under the form's own field names. A choice is the whole option, so that
 * both its value and its label can be sent.
 */
export type ComplaintValues = {
  occurrenceDate?: Date;
  respondentContact: string;
  issueType: DropDownOption | null;
  issueTitle: string;
  issueDetails: string;
  distributionChannel: DropDownOption | null;
  product: DropDownOption | null;
  photo?: ProcurementFileRecord;
};

export const createComplaint = operation<[user: UserInfo, ComplaintValues]>({
  post: apiEndpoints.CreateComplain,
  at: erpQuillmoranURL,
  // The names change on the way: `occurrenceDate` becomes `requestDateTime`, which the list shows
  // as the occurrence. The user goes in under two ids, the ERP user id as the one who acts and the
  // employee id as the respondent. Channel and product are optional and stay undefined when not
  // chosen.
  body: (user, values) => ({
    requestDateTime: values.occurrenceDate,
    complainCategoryId: values.issueType?.value,
    complainCategoryName: values.issueType?.label,
    issueTitle: values.issueTitle,
    accountId: user.intAccountId,
    businessUnitId: user.intBusinessUnitId,
    description: values.issueDetails,
    attachment: asNumber(values.photo?.id) ?? values.photo?.id, // a number where the store has them
    actionById: user.intErpUserId,
    statusRemarks: '',
    contactNo: values.respondentContact,
    respondentTypeId: user.intUserTypeId,
    respondentTypeName: user.intUserType,
    respondentId: user.intEmployeeId,
    respondentName: user.strDisplayName,
    itemId: values.product?.value,
    distributionChannelId: values.distributionChannel?.value,
  }),
});
