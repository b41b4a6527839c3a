export type AppNotificationState = Readonly<Record<string, never>>;
