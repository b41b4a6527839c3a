export interface CabinetState {
  /** The guest is signed in. */
  auth: boolean;
}
