/*
 * Declares the requests of the delivery screens: four reads, which turn an id into a query, and
 * two posts, which send what they are given. The bodies are built elsewhere, so a change of their
 * shape does not belong here.
 */
import type { Id } from '@/network/answers';
import { apiEndpoints } from '@/network/apiEndpoints';
import { operation } from '@/network/operation';
import type { DeliverableOrder, DeliverySummary, OpenLine, PlacedDelivery } from './records';

export const getOrderDeliveryLanding = operation<[businessPartnerId: Id], DeliverableOrder[]>({
  get: apiEndpoints.GetOrderDeliveryLanding,
  query: (businessPartnerId) => ({ businessPartnerId }),
});

/**
 * Shared by the three reads that concern one order, so they agree on the parameter's name.
 */
const ofOrder = (purchaseOrderId: Id) => ({ purchaseOrderId });

export const getDeliveryDetailsLanding = operation<[purchaseOrderId: Id], PlacedDelivery[]>({
  get: apiEndpoints.GetDeliveryDetailsLanding,
  query: ofOrder,
});

export const getDeliverySummary = operation<[purchaseOrderId: Id], DeliverySummary>({
  get: apiEndpoints.GetDeliverySummary,
  query: ofOrder,
});

export const getItemsForOrderDelivery = operation<[purchaseOrderId: Id], OpenLine[]>({
  get: apiEndpoints.GetItemsForOrderDelivery,
  query: ofOrder,
});

export const createSupplierDelivery = operation<[delivery: object]>({
  post: apiEndpoints.CreateAndUpdateSupplierDelivery,
  body: (delivery) => delivery,
});

export const createBillSubmit = operation<[rows: object[]]>({
  post: apiEndpoints.CreateBillSubmit,
  // The array itself is the body, with no object around it.
  body: (rows) => rows,
});
