import type { ScrollViewProps } from 'react-native';

/** The browser toolkit hangs its scroll view on the element that scrolls. */
interface ScrollElement extends HTMLElement {
  getScrollResponder?: () => { props: ScrollViewProps };
}

/** The properties of the scroll view that an element belongs to as its scrolling part; nothing for other elements. */
export const scrollProps = (element: EventTarget | null): ScrollViewProps | undefined =>
  (element as ScrollElement | null)?.getScrollResponder?.().props;

/** The innermost scroll view around a place for which the test holds. */
export function scrollElementAround(
  place: EventTarget | null,
  test: (props: ScrollViewProps) => boolean,
): HTMLElement | undefined {
  for (let element = place as HTMLElement | null; element; element = element.parentElement) {
    const props = scrollProps(element);
    if (props && test(props)) return element;
  }
  return undefined;
}

/** Whether something around a place, up to the element given, can still be scrolled back. */
export function isScrolledDown(place: Element | null, within?: Element | null): boolean {
  for (let element = place; element && element !== within; element = element.parentElement) {
    if (element.scrollTop > 0) return true;
  }
  return false;
}
