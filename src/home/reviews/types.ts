export interface ReviewsState {
  /** Titles by id; null until they have been read. */
  reviewSubjects: Readonly<Record<string, string>> | null;
}

declare module '../../store/types' {
  interface RootState {
    reviews: ReviewsState;
  }
}
