import { useAppSelector } from '../../../store/hooks';
import { restaurantReviewSubjectsSelector } from '../../../store/selectors';
import type { FieldProps } from '../../../ui/forms/FormField';
import { FormInput } from '../../../ui/forms/FormInput';
import { optionLabel } from '../../../ui/forms/selectOptions';

/** Picks what the review is about. */
export function ReviewSubjectInput(field: FieldProps) {
  const subjects = useAppSelector(restaurantReviewSubjectsSelector) ?? undefined;
  return <FormInput {...field} values={subjects} value={subjects && optionLabel(subjects, field.id)} />;
}
