import { Children, createElement, type ReactNode, type Ref } from 'react';
import { Text, type TextProps } from 'react-native';

const isText = (part: ReactNode) => typeof part === 'string' || typeof part === 'number';

/** Texts side by side become one; beside links and the like each gets an element of its own. */
function drawable(children: ReactNode): ReactNode {
  const parts = Children.toArray(children);
  if (parts.every(isText)) return parts.join('');
  return Children.map(children, (part) => (isText(part) ? createElement('span', null, part) : part));
}

/**
 * Browsers that translate a page put elements of their own where its texts were. React writes anew what is an element's
 * only content. Of several parts it would go on changing those that are gone: an old price stays, and a part that is to
 * go takes the whole screen with it. So no text is left that isn't alone in its element.
 */
export function bearTranslation(): void {
  const toolkit = Text as unknown as { render(props: TextProps, ref: Ref<Text>): ReactNode };
  const draw = toolkit.render;
  toolkit.render = (props, ref) => draw({ ...props, children: drawable(props.children) }, ref);
}
