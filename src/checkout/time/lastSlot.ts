import type { OrderTimeSlot } from '../../restaurants/timing/types';

/** The server remembers only when the slot begins. */
let lastSlot: OrderTimeSlot | null = null;

export function rememberSlot(slot: OrderTimeSlot | null): void {
  lastSlot = slot;
}

/** The slot that the guest has chosen last in this run, while the order still has its time. @param time in seconds */
export const slotOf = (time: number | undefined): OrderTimeSlot | null =>
  lastSlot && lastSlot.date / 1000 === time ? lastSlot : null;
