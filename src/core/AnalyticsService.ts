/** Reports what guests do. Without a service behind it nothing is reported. */
export abstract class AnalyticsService {
  static _getName(): string {
    return 'analyticsService';
  }

  /** The reporting service's name for this installation. */
  async getApplicationId(): Promise<string | undefined> {
    return undefined;
  }
}
