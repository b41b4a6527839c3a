import { words } from '../language';
import type { UnknownRecord } from '../outsideData';
import { number, record, text } from './fields/values';

/**
 * Texts that come from the dictionary where the restaurant has none of its own.
 * They are made when they are read, since the language changes during a run.
 */
export class ConfigWords {
  /** The configuration as it came. */
  protected sent: UnknownRecord = {};

  get customCallback() {
    const own = record(this.sent.customCallback, (fields) => fields);
    const { title, needed, notNeeded } = words().callback;
    return {
      title: text(own?.title) || title,
      positive: text(own?.positive) || needed,
      negative: text(own?.negative) || notNeeded,
    };
  }

  get customCityName(): string {
    const { basic, cityChanger } = words();
    return text(this.sent.customCityName)?.replace(basic.your, '') || cityChanger.city;
  }

  get serviceFeeName(): string {
    return text(this.sent.serviceFeeName) ?? words().order.serviceFee;
  }

  get averageTimeDelayWarning(): string {
    return text(this.sent.averageTimeDelayWarning) ?? words().cart.delayWarning;
  }

  get webimConfig() {
    const own = record(this.sent.webimConfig, (fields) => fields);
    const { title, tab, start, empty } = words().chat;
    return {
      /** The chat is offered when this version of it isn't older. */
      minVersion: number(own?.minVersion) ?? 1,
      chatTitle: text(own?.chatTitle) ?? title,
      tabIconFocused: text(own?.tabIconFocused) ?? 'chatbubbles',
      tabIcon: text(own?.tabIcon) ?? 'chatbubbles-outline',
      tabIconType: text(own?.tabIconType),
      tabText: text(own?.tabText) ?? tab,
      startChatButton: text(own?.startChatButton) ?? start,
      tabPosition: number(own?.tabPosition) ?? 5,
      emptyChatMessage: text(own?.emptyChatMessage) ?? empty,
    };
  }
}
