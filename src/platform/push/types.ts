/** What the server sends in a push message. Every value is a text. */
export type PushMessageData = Partial<
  Record<
    // How it is shown
    | 'channelId'
    | 'name'
    | 'sound'
    | 'title'
    | 'body'
    // What a press opens
    | 'routeName'
    | 'notificationId'
    // The application that waits for a decision
    | 'intId'
    | 'empId'
    | 'status'
    | 'employeeName'
    | 'designation'
    | 'department'
    | 'profileUrlId'
    | 'leaveType'
    | 'movementType'
    | 'waitingStage'
    | 'WaitingStage'
    | 'currentStage',
    string
  >
>;

export type PushMessage = {
  data?: PushMessageData;
  /** With this part, the service has shown the message by itself. */
  notification?: object;
};

/** The service that carries the servers' messages to this device. */
export type Push = {
  /** The address of this device. It can change at any time. */
  token: () => Promise<string>;
  /** Has to be set before the first screen: a message can start the app without one. */
  onBackgroundMessage: (handle: (message: PushMessage) => Promise<void>) => void;
  /** Presses on the messages that the service has shown by itself. */
  takeLaunchPress: () => Promise<PushMessage | undefined>;
  onPress: Notifications['onPress'];
};

/** The device's own tray, and the number on the app's icon. */
export type Notifications = {
  /** Answers whether the user allows notifications. */
  requestPermission: () => Promise<boolean>;
  show: (message: PushMessage) => Promise<void>;
  cancelAll: () => Promise<void>;
  getBadge: () => number;
  setBadge: (count: number) => Promise<void>;
  /** The message whose notification was pressed to start the app. It is answered once. */
  takeLaunchPress: () => PushMessage | undefined;
  /** Presses while the app runs. Answers a function that stops listening. */
  onPress: (listener: (message: PushMessage) => void) => () => void;
};
