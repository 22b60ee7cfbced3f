import type { Id, ServerReply } from '@/network/answers';
import { operation } from '@/network/operation';

/** The server's record of one employee on one device. */
export type PushDeviceRegistration = {
  intId: number;
  intEmployeeId: Id;
  /** The push token. */
  strDeviceId: string;
  dteCreatedAt: string;
  isActive: boolean;
};

// One queue of such calls serves every user, one after the other: an answer that never came would end it.
const answersAnyway = true;

export const createFCMToken = operation<[PushDeviceRegistration], ServerReply>({
  post: '/PushNotify/PushNotifyDeviceRegistration',
  body: (registration) => registration,
  answersAnyway,
});

export const getPushNotificationDeviceId = operation<[token: string], PushDeviceRegistration[]>({
  get: '/PushNotify/GetAllPushNotifyDeviceRegistrationByDeviceId',
  query: (deviceId) => ({ deviceId }),
  answersAnyway,
});

/** Removes every registration of the device. */
export const deleteDeviceFCM = operation<[token: string], ServerReply>({
  get: '/PushNotify/DeletePushNotifyDeviceRegistration',
  query: (id) => ({ id }),
  answersAnyway,
});

/** Removes the device's registrations of all employees but this one. */
export const deleteDeviceIdForMultipleId = operation<[token: string, employee: Id], ServerReply>({
  get: '/PushNotify/DeletePushNotifyDeviceRegistrationByDeviceIdNEmpId',
  query: (deviceId, empId) => ({ deviceId, empId }),
  answersAnyway,
});
