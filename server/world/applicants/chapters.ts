/*
 * Fills a world with two business partners in the middle of registering, one at stage 2 and one at
 * stage 3. Both are made by `signUp` and moved on by `takeStep`, so the seeded records pass the
 * same checks on logins and get their row ids the same way as others made through these functions.
 * Names and ids of the chosen options come from the choice lists, which keeps each pair in step.
 */
import { PASSWORD } from '../cast';
import { storePhoto } from '../papers';
import { ago, today, yearOf } from '../time';
import type { World } from '../world';
import { signUp, takeStep } from './applicants';
import { BANKS, BRANCHES, CHOICES } from './choices';

/** One applicant who has still to fill in the company, and one who waits for approval. */
function takeApplications(world: World) {
  // What stage 2 adds to an applicant. The one at stage 3 needs the same three facts, so they are
  // spread into its larger set.
  const identity = (strPartnerName: string, strNidNumber: string) => ({
    strPartnerName,
    strNidNumber,
    dteDateOfBirth: '1984-06-21T00:00:00',
  });
  // The facts hold only the id of a stored picture, never the picture itself.
  const paper = (name: string) => storePhoto(world, name).id;

  // Neither applicant gives a mobile number, so both keep an empty one. They do not clash, because
  // the search by login never matches an empty string.
  const fresh = signUp(world, { type: 2, mail: 'new@partner.example', password: PASSWORD });
  takeStep(world, fresh, { stage: 2, facts: identity('Selina Parvin', '7301456982') });

  const waiting = signUp(world, { type: 1, mail: 'waiting@partner.example', password: PASSWORD });
  const [type, nature] = [CHOICES.businessTypes[1]!, CHOICES.supplierNatures[2]!];
  // `BRANCHES` is listed bank by bank, so its first entry belongs to the first bank. Another bank
  // would need a branch from its own group.
  const [ownership, bank, branch] = [CHOICES.ownershipTypes[1]!, BANKS[0]!, BRANCHES[0]!];
  // Turnover is told for three years that are over, oldest first: 28,000,000, then 34,500,000,
  // then 41,000,000 in this last one.
  const lastYear = yearOf(today(world)) - 1;
  // One step may go from stage 1 straight to 3, as `takeStep` keeps the higher number. The rows
  // below carry no `intRowId`, because it adds one to each.
  takeStep(world, waiting, {
    stage: 3,
    facts: {
      ...identity('মোঃ আব্দুল করিম', '5509871234'),
      strCompanyName: 'করিম অ্যান্ড সন্স ট্রেডার্স',
      strOfficeAddress: '18 Strand Road, Chattogram',
      strWarehouseAddress: 'Shed 4, Sadarghat, Chattogram',
      strEmailAddress: waiting.mail,
      intOwnershipTypeId: ownership.id,
      strOwnershipTypeName: ownership.name,
      intTypeOfBusinessId: type.id,
      strTypeOfBusinessName: type.name,
      intNatureOfBusinessId: nature.id,
      strNatureOfBusinessName: nature.name,
      dteDateOfEstablishment: '2009-03-01T00:00:00',
      numBusinessInvestment: 12_500_000,
      intTotalEmployee: 34,
      intBankId: bank.id,
      strBankName: bank.name,
      intBankBranchId: branch.id,
      strBankBranchName: branch.name,
      strRoutingNumber: branch.code,
      strAccountName: 'Karim & Sons Traders',
      strAccountNumber: '0012045500871',
      intNidFrontFileId: paper('nid.png'),
      intTradeLicenseFileId: paper('trade licence.png'),
      isExistingPartner: false,
      intReferenceEmployeeId: 1103,
      strReferenceEmployeeName: 'Imran Kabir',
    },
    lists: {
      annualTurnOver: [2, 1, 0].map((before) => ({
        intYear: lastYear - before,
        numTaka: 41_000_000 - before * 6_500_000,
      })),
      majorCustomer: [
        {
          strCompanyName: 'Lanternway Logistics',
          strContactPersonName: 'Mahbub Alam',
          strContactNumber: '01711002233',
          strCustomerType: 'Corporate',
          intAttachmentId: paper('work order.png'),
        },
      ],
      mainBusinessArea: [{ strName: 'Jute sacks and packing' }],
      ownership: ['মোঃ আব্দুল করিম', 'Rafiqul Karim'].map((strName, at) => ({
        strName,
        strAddress: '18 Strand Road, Chattogram',
        strMobileNumber: `0181900440${at}`,
      })),
    },
  });
}

export const applicantChapters = {
  'an ordinary day': (world: World) => ago(world, { days: 3 }, () => takeApplications(world)),
};
