import { isStringContainsNumberChar, isStringContainsUppercaseChar } from '../../core/text';

const SHORTEST_PASSWORD = 6;

export const isLongEnough = (password: string): boolean => password.length >= SHORTEST_PASSWORD;

/** Which of the requirements a password meets, in the order of their texts. */
export const metRequirements = (password: string): readonly boolean[] => [
  isStringContainsUppercaseChar(password),
  isStringContainsNumberChar(password),
  isLongEnough(password),
];
