import { crmURL } from '@/config';
import type { Answered, Id } from '@/network/answers';
import { operation } from '@/network/operation';

/** A referred company in the list. */
export type CrmLead = Answered<{
  createdDate: string;
  leadName: string;
  industryName: string;
  address: string;
  status: string;
}>;

// The CRM is another house's server: no token and no device header ever reaches it.

export const cRMLeadLandingForQuillmoran = operation<[type: string, employeeId: Id], CrmLead[]>({
  get: '/crm/Lead/CRMLeadLandingForQuillmoran',
  at: crmURL,
  query: (type, quillmoranEmpId) => ({
    type,
    quillmoranEmpId,
    viewOrder: 'desc',
    pageNo: 1,
    pageSize: 500,
  }),
  take: 'data',
  failed: 'nothing',
});

export const cRMLeadAccountSaveForQuillmoran = operation<[lead: object]>({
  post: '/crm/Lead/CRMLeadAccountSaveForQuillmoran',
  at: crmURL,
  body: (lead) => lead,
});
