import type { DeliveryDistrict, Terminal } from '../types';

/** The point that cooks for a delivery district. */
export interface DistrictTerminal
  extends Pick<Terminal, 'Name' | 'DepartmentID' | 'SelfServiceSetting' | 'DeliverySetting' | 'PayTypeSort'> {
  TerminalID: string;
  /** Takes delivery orders at present. */
  Active: boolean;
  InHallSettings: Terminal['InHallSetting'];
}

/** The first point of the first department serves the district. */
export function getDistrictTerminal({ Departments }: DeliveryDistrict): DistrictTerminal | null {
  const terminal = Departments[0]?.Terminals[0];
  if (!terminal) return null;
  const isPaused =
    terminal.Active && (terminal.IsTemporarilyNonActive || terminal.TemporarilyUnavailableForDelivery);
  return {
    Active: !isPaused && !terminal.NotWorkingOnScheduleNow,
    Name: terminal.Name,
    TerminalID: terminal.ID,
    DepartmentID: terminal.DepartmentID,
    InHallSettings: terminal.InHallSetting,
    SelfServiceSetting: terminal.SelfServiceSetting,
    DeliverySetting: terminal.DeliverySetting,
    PayTypeSort: terminal.PayTypeSort,
  };
}
