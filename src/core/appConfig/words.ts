import { words } from '../language';
import { asRecord, type UnknownRecord } from '../outsideData';
import { setting } from './setting';

/**
 * Texts that come from the dictionary where the restaurant has none of its own.
 * They are made when they are read, since the language changes during a run.
 */
export class ConfigWords {
  /** The configuration as it came. */
  sent: UnknownRecord = {};

  get customCallback() {
    const own = asRecord(this.sent.customCallback);
    const { title, needed, notNeeded } = words().callback;
    return {
      title: setting.text(own.title) || title,
      positive: setting.text(own.positive) || needed,
      negative: setting.text(own.negative) || notNeeded,
    };
  }

  get customCityName(): string {
    const { basic, cityChanger } = words();
    return setting.text(this.sent.customCityName)?.replace(basic.your, '') || cityChanger.city;
  }

  get serviceFeeName(): string {
    return setting.text(this.sent.serviceFeeName) ?? words().order.serviceFee;
  }

  get averageTimeDelayWarning(): string {
    return setting.text(this.sent.averageTimeDelayWarning) ?? words().cart.delayWarning;
  }

  get webimConfig() {
    const own = asRecord(this.sent.webimConfig);
    const { title, tab, start, empty } = words().chat;
    return {
      /** The chat is offered when this version of it isn't older. */
      minVersion: setting.number(own.minVersion) ?? 1,
      chatTitle: setting.text(own.chatTitle) ?? title,
      tabIconFocused: setting.text(own.tabIconFocused) ?? 'chatbubbles',
      tabIcon: setting.text(own.tabIcon) ?? 'chatbubbles-outline',
      tabIconType: setting.text(own.tabIconType),
      tabText: setting.text(own.tabText) ?? tab,
      startChatButton: setting.text(own.startChatButton) ?? start,
      tabPosition: setting.number(own.tabPosition) ?? 5,
      emptyChatMessage: setting.text(own.emptyChatMessage) ?? empty,
    };
  }
}
