/** A push message as the push service hands it over. */
export interface PushMessage {
  /** `type` says what opening it does; push services carry a nested `payload` as text. */
  data?: Record<string, unknown> & { type?: string; payload?: unknown };
}

export interface PushMessaging {
  /** A notification that the user opens while the app runs. */
  onNotificationOpenedApp: (callback: (message: PushMessage) => void) => () => void;
  /** The notification that started the app, if one did. */
  getInitialNotification: () => Promise<PushMessage | null>;
  /** The device's push token; empty where the platform gives none. */
  getToken: () => Promise<string>;
}

export interface NotificationWishes {
  alert?: boolean;
  sound?: boolean;
  badge?: boolean;
  /** Messages arrive silently, without a question. */
  provisional?: boolean;
}
