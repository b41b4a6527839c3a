import { render, screen } from '@testing-library/react-native';
import { ReviewView } from './ReviewView';
import type { Review } from './types';

test.each([
  [1_700_000_000, '14/11/2023 Яна'],
  [0, ' Яна'],
  // No calendar reaches so far, and one such review mustn't take the others away.
  [1e18, ' Яна'],
])('a review of the time %d says who wrote it', (seconds, expected) => {
  render(<ReviewView review={{ Date: seconds, Name: 'Яна', Rating: 1 } as Review} showCity={false} />);
  expect(screen.getByText(expected, { normalizer: String })).toBeTruthy();
  expect(screen.getByLabelText('Плохо')).toBeTruthy();
});
