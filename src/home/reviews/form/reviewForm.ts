/*
 * Describes the review form as data: for each field its label, its rules, the field that follows
 * it and, where the common input won't do, the component that draws it. The e-mail and the
 * department are there only if the configuration and the view settings ask for them. Each call
 * builds a new description, so a form reflects the settings as they were when it was made.
 */
import { AppConfigService } from '../../../core/AppConfigService';
import { Injector } from '../../../core/Injector';
import { CityInput } from '../../../restaurants/forms/CityInput';
import { DepartmentInput } from '../../../restaurants/forms/DepartmentInput';
import { ViewSettingsService } from '../../../restaurants/viewSettings';
import { Theme } from '../../../theme/Theme';
import { getPhoneInput } from '../../../ui/forms/contactFields';
import type { Form } from '../../../ui/forms/FormField';
import { emailValidator } from '../../../ui/forms/fieldValidators';
import { ReviewEmailInput, ReviewNameInput, ReviewPhoneInput } from './guestInputs';
import { ReviewRatingInputSelectItem } from './ReviewRatingInputSelectItem';
import { ReviewSubjectInput } from './ReviewSubjectInput';

/**
 * The common part of the typed fields. It is spread first, so a field can override it, as the
 * e-mail does with its keyboard.
 */
const typed = { required: true, value: null, keyboardType: 'default' } as const;
/**
 * The common part of the fields chosen from a list. A choice has an `id` besides its `value`, and
 * both begin as null.
 */
const picked = { required: true, select: true, value: null, id: null } as const;

/** What a guest tells of a restaurant. */
export function getReviewForm(): Form {
  // Read within the call and not once for the module, so the labels come from the dictionary in
  // use at that moment.
  const { input, review } = Theme.dictionary;
  // When this is off, the spread below adds nothing and the form has no `department` key at all.
  // Its index of 3.5 puts it between the city at 3 and the subject at 4 without renumbering the
  // rest.
  const { feedbackShowDepartments } = Injector.get(ViewSettingsService);
  // Decides two things that must agree: whether the e-mail field exists, and whether the phone
  // leads on to 'email' or straight to 'city'. Were only one changed, the phone would point to a
  // field that isn't there.
  const { hideEmail } = AppConfigService.getInstance();
  return {
    name: {
      ...typed,
      name: 'name',
      index: 0,
      label: input.name,
      placeholder: input.namePlaceholder,
      autoFocus: true,
      returnKeyType: 'next',
      nextInput: 'phone',
      component: ReviewNameInput,
    },
    phone: {
      ...getPhoneInput({ index: 1, value: null }),
      nextInput: hideEmail ? 'city' : 'email',
      component: ReviewPhoneInput,
    },
    ...(!hideEmail && {
      email: {
        ...typed,
        name: 'email',
        index: 2,
        label: review.email,
        placeholder: input.emailAddress,
        keyboardType: 'email-address',
        returnKeyType: 'next',
        nextInput: 'city',
        validator: emailValidator,
        component: ReviewEmailInput,
      },
    }),
    city: {
      ...picked,
      name: 'city',
      index: 3,
      label: review.city,
      placeholder: review.cityPlaceholder,
      nextInput: 'subject',
      component: CityInput,
    },
    ...(feedbackShowDepartments && {
      department: {
        ...picked,
        name: 'department',
        index: 3.5,
        label: review.department,
        hideSearch: true,
        dependOn: 'city',
        nextInput: 'subject',
        component: DepartmentInput,
      },
    }),
    subject: {
      ...picked,
      name: 'subject',
      index: 4,
      label: review.subject,
      placeholder: review.subjectPlaceholder,
      hideSearch: true,
      nextInput: 'title',
      component: ReviewSubjectInput,
    },
    title: {
      ...typed,
      name: 'title',
      index: 5,
      label: review.title,
      placeholder: review.titlePlaceholder,
      returnKeyType: 'next',
      nextInput: 'text',
    },
    text: {
      ...typed,
      name: 'text',
      index: 6,
      label: review.text,
      placeholder: review.textPlaceholder,
      multiline: true,
    },
    rating: {
      ...picked,
      name: 'rating',
      index: 7,
      label: review.rating,
      placeholder: review.ratingPlaceholder,
      hideSearch: true,
      returnKeyType: 'done',
      nextInput: null,
      values: { 2: review.rating2, 3: review.rating3, 4: review.rating4, 5: review.rating5 },
      selectItemComponent: ReviewRatingInputSelectItem,
    },
  };
}
