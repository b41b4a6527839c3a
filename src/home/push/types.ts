export type PushState = Readonly<Record<string, never>>;

declare module '../../store/types' {
  interface RootState {
    push: PushState;
  }
}
