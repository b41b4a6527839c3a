/** How guests of a restaurant sign in. */
export const BonusSystems = {
  CODE: 0,
  PASSWORD: 1,
  /** Like `IIKOCARD5`, an outside loyalty system. */
  TULP: 2,
  IIKOCARD5: 4,
  MINDBOX: 5,
} as const;

export interface AuthState {
  authError: string;
  /** The restaurant's login scheme, a `BonusSystems` value. */
  bonusSystem: number;
}
