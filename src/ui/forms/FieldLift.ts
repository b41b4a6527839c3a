import { Animated } from 'react-native';
import { useNativeDriver } from '../../platform/animation';
import { DEFAULT_TIME } from '../animations';
import type { FieldPosition } from './FormField';

/** In points. Fields are measured within the scrolled list. */
interface Room {
  /** Height of the list's part of the screen. */
  area: number;
  scrollOffset: number;
  keyboard: number;
}

/**
 * Where the list must stand for a field to be seen above the keyboard, together with the next one: 0 in its place,
 * below 0 that much higher.
 * @param current where it stands now
 */
export function listShift(
  field: FieldPosition,
  next: FieldPosition | undefined,
  { area, scrollOffset, keyboard }: Room,
  current: number,
): number {
  const free = area - ((next ?? field).bottom - scrollOffset) - keyboard;
  if (free < 0) return free;
  const isAboveScreen = field.top - scrollOffset + current < 0;
  return isAboveScreen ? 0 : current;
}

/** Moves a form's list up while the keyboard would cover the field with the focus. */
export class FieldLift {
  readonly shift = new Animated.Value(0);
  private current = 0;
  private focused?: string;
  private readonly positions = new Map<string, FieldPosition>();
  private readonly room: Room = { area: 0, scrollOffset: 0, keyboard: 0 };

  /** @param names the fields from top to bottom */
  constructor(private readonly names: readonly string[]) {}

  setArea(height: number): void {
    this.room.area = height;
  }

  setScrollOffset(offset: number): void {
    this.room.scrollOffset = offset;
  }

  setPosition(name: string, position: FieldPosition): void {
    const before = this.positions.get(name);
    this.positions.set(name, position);
    // A text of several lines grows under the guest's hands.
    if (name === this.focused && before && position.height > before.height) this.follow();
  }

  /** Where the field begins on the screen; nothing before it has been laid out. */
  topOf(name: string): number | undefined {
    const position = this.positions.get(name);
    return position && position.top - this.room.scrollOffset;
  }

  /** The phone tells of the keyboard and of the focus in either order. */
  focus(name: string | undefined): void {
    this.focused = name;
    this.follow();
  }

  setKeyboard(height: number): void {
    this.room.keyboard = height;
    if (height > 0) this.follow();
    else this.moveTo(0);
  }

  private follow(): void {
    const field = this.focused && this.positions.get(this.focused);
    if (!field || this.room.keyboard === 0) return;
    const next = this.names[this.names.indexOf(this.focused ?? '') + 1];
    this.moveTo(listShift(field, next ? this.positions.get(next) : undefined, this.room, this.current));
  }

  private moveTo(toValue: number): void {
    if (toValue === this.current) return;
    this.current = toValue;
    Animated.timing(this.shift, { toValue, duration: DEFAULT_TIME, useNativeDriver }).start();
  }
}
