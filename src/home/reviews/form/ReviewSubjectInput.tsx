/*
 * Wraps the common form input for the subject of a review, taking the choices from the store and
 * asking the server for them when they are absent.
 */
import { useEffect } from 'react';
import { useAppDispatch, useAppSelector } from '../../../store/hooks';
import { restaurantReviewSubjectsSelector } from '../../../store/selectors';
import type { FieldProps } from '../../../ui/forms/FormField';
import { FormInput } from '../../../ui/forms/FormInput';
import { optionLabel } from '../../../ui/forms/selectOptions';
import { getReviewSubjects } from '../thunks';

/** Picks what the review is about. */
export function ReviewSubjectInput(field: FieldProps) {
  const dispatch = useAppDispatch();
  // The store holds null until the subjects come.
  const subjects = useAppSelector(restaurantReviewSubjectsSelector) ?? undefined;
  // No review goes out without one. Should they not come, each press asks again.
  const areMissing = !subjects;
  // A failed request leaves `areMissing` as it was, so this doesn't run again by itself and can't
  // loop.
  useEffect(() => {
    if (areMissing) dispatch(getReviewSubjects());
  }, [dispatch, areMissing]);
  return (
    <FormInput
      {...field}
      values={subjects}
      value={subjects && optionLabel(subjects, field.id)}
      onFocus={(name, options) => {
        if (areMissing) dispatch(getReviewSubjects());
        field.onFocus(name, options);
      }}
    />
  );
}
