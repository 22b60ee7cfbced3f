/*
 * Declares the two requests of the loading point on the ERP server: one reads a challan by its
 * vehicle card number, the other completes the packer. The arguments reach `query` in the order of
 * the tuple type, and `query` gives them the keys that are sent.
 */
import { erpUlvoURL } from '@/config';
import type { Answered, Id } from '@/network/answers';
import { apiEndpoints } from '@/network/apiEndpoints';
import { operation } from '@/network/operation';

export type ChallanHeader = Answered<{
  packerName: string;
  shipmentDate: string;
  /** Missing where the card has no load. */
  deliveryCode: string;
  driverName: string;
  strVehicleName: string;
  totalQTY: number;
  soldToPartnerName: string;
  shipPointName: string;
  shipPointAddress: string;
  isLoaded: boolean;
}>;

export type ChallanRow = Answered<{
  itemName: string;
  uomName: string;
  quantity: number;
  customerName: string;
  deliveryCode: string;
}>;

type DeliveryChallan = Answered<{ objHeader: ChallanHeader; objRow: ChallanRow[] }>;

export const getChallan = operation<[card: string | undefined], DeliveryChallan>({
  get: apiEndpoints.GetDeliveryPrintInfoByVehicleCardNumber,
  at: erpUlvoURL,
  // The shorthand makes the parameter's name the key in the request, so renaming it changes what
  // is sent.
  query: (strCardNumber) => ({ strCardNumber }),
});

/** It changes the load, though it is a GET. */
export const completePacker = operation<[card: string, actionBy: Id, tlm: number]>({
  get: apiEndpoints.CompletePacker,
  at: erpUlvoURL,
  query: (shipmentId, actionBy, tlm) => ({ shipmentId, actionBy, typeId: 1, tlm }),
});
