/** A row of the notification list, as wide as the servers' rows and partly in Bengali. */
export const notificationRow = (number: number) => ({
  id: number,
  strRealTimeNotifyTitle: `Sample ${number}`,
  strRealTimeNotifyDetails: 'রহিম উদ্দিন has applied for two days of casual leave from Sunday.',
  feature: 'leave_application',
  dteCreateAt: '2020-01-05T09:30:00',
  timeDifference: '2 days ago',
  isSeenRealTimeNotify: number % 3 > 0,
  intEmployeeId: 1101,
  notification: { intFeatureTableAutoId: number, isSeenRealTimeNotify: true },
});

export const numbersFrom = (first: number, length: number) =>
  Array.from({ length }, (_, at) => first + at);
