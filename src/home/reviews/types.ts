export interface ReviewsState {
  reviewSubjects: readonly unknown[] | null;
}
