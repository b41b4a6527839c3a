export interface AuthState {
  authError: string;
  /** The restaurant's login scheme, a `BonusSystems` value. */
  bonusSystem: number;
}
