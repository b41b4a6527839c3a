import { act, useState } from 'react';
import { Text } from 'react-native';
import { drawForTest } from './drawForTest';
import { bearTranslation } from './translatedTexts.web';

/** As browsers do it. */
function translatePage(): void {
  const walker = document.createTreeWalker(document.body, NodeFilter.SHOW_TEXT);
  const texts: ChildNode[] = [];
  while (walker.nextNode()) texts.push(walker.currentNode as CharacterData);
  for (const text of texts) {
    const translated = document.createElement('font');
    translated.textContent = text.textContent;
    text.replaceWith(translated);
  }
}

let reduce: () => void;

function Prices() {
  const [isReduced, setReduced] = useState(false);
  reduce = () => setReduced(true);
  return (
    <>
      <Text>
        {isReduced ? '441 ₽' : '490 ₽'}
        {!isReduced && ' for now'}
      </Text>
      <Text>
        {!isReduced && ', only '}
        <Text testID="link">today</Text>
        {isReduced ? '!' : '?'}
      </Text>
    </>
  );
}

test('in a translated page texts follow, and what stands between them stays', async () => {
  bearTranslation();
  await drawForTest(<Prices />);
  translatePage();
  expect(document.body.textContent).toBe('490 ₽ for now, only today?');
  const link = document.querySelector('[data-testid="link"]');
  await act(async () => reduce());
  expect(document.body.textContent).toBe('441 ₽today!');
  expect(document.querySelector('[data-testid="link"]')).toBe(link);
});
