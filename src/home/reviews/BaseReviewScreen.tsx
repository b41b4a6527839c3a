import type { ReactNode } from 'react';
import { resetRecaptcha } from '../../auth/captcha/actions';
import { BelowCaptcha } from '../../auth/captcha/BelowCaptcha';
import { Recpatcha } from '../../auth/captcha/Recpatcha';
import { RouteNames } from '../../navigation/routeNames';
import { citiesInfoSelector, restaurantIdSelector } from '../../store/selectors';
import type { RootState } from '../../store/types';
import { showErrorMessage } from '../../theme/flashMessages';
import { Theme } from '../../theme/Theme';
import type { FormValues } from '../../ui/forms/FormField';
import { withValues } from '../../ui/forms/withValues';
import type { ApplicationScreenProps } from '../../ui/screens/ApplicationScreen';
import { BottomButtonScreen } from '../../ui/screens/BottomButtonScreen';
import { Loader } from '../../ui/widgets/Loader';
import { openReviewPage } from '../main/openReviewPage';
import { resetReview } from './actions';
import { getReviewForm } from './form/reviewForm';
import { postReview } from './thunks';

export const reviewInputs = (state: RootState) => ({
  citiesInfo: citiesInfoSelector(state),
  restaurantId: restaurantIdSelector(state),
  postReviewInProgress: state.reviews.postReviewInProgress,
  isCaptchaAwaited: state.reviews.isCaptchaAwaited,
  unsentReview: state.reviews.unsentReview,
});

export const reviewActions = { postReview, resetRecaptcha, resetReview };

export interface ReviewScreenProps extends ApplicationScreenProps, ReturnType<typeof reviewInputs> {
  isFocused: boolean;
  postReview: (...request: Parameters<typeof postReview>) => void;
  resetRecaptcha: () => void;
  resetReview: () => void;
}

/** A screen on which guests may write to the restaurant. */
export abstract class BaseReviewScreen<Props extends ReviewScreenProps> extends BottomButtonScreen<Props> {
  /** Waits for the form to close: there is a captcha only while this screen is in front. */
  private filledIn?: FormValues;

  abstract renderReviews(): ReactNode;

  override screenDidUpdate(previous: Readonly<Props>): void {
    const { isCaptchaAwaited, postReviewInProgress } = this.props;
    if (previous.isCaptchaAwaited && !isCaptchaAwaited && !postReviewInProgress) this.tellUnsent();
    this.sendFilledIn();
  }

  override screenWillUnmount(): void {
    if (this.props.isCaptchaAwaited) this.tellUnsent();
    this.props.resetRecaptcha();
    this.props.resetReview();
  }

  /** The guest has left the captcha, or it has come to nothing. */
  private tellUnsent(): void {
    // An earlier try may have got through late, which closes the captcha too.
    if (this.props.unsentReview) showErrorMessage(Theme.dictionary.review.unsent);
  }

  private readonly sendReview = (form: FormValues): void => {
    this.filledIn = form;
    this.sendFilledIn();
  };

  private sendFilledIn(): void {
    const { filledIn: form, props } = this;
    const { citiesInfo, isFocused, postReview: send } = props;
    if (!form || !citiesInfo || !isFocused) return;
    this.filledIn = undefined;
    send({ form, citiesInfo });
  }

  /** Some restaurants have their reviews elsewhere. */
  override onButtonPress(): void {
    const { restaurantId, unsentReview } = this.props;
    const { linkReviews } = this.getAppConfig();
    const page = (linkReviews || undefined)?.[restaurantId];
    if (page) {
      openReviewPage(page);
      return;
    }
    this._navigationService.navigate(RouteNames.FORM_SCREEN, {
      form: withValues(getReviewForm(), unsentReview),
      saveForm: this.sendReview,
      saveButtonText: Theme.dictionary.basic.send,
    });
  }

  override renderContent(): ReactNode {
    return this.props.citiesInfo ? this.renderReviews() : <Loader />;
  }

  renderBottomButton(label: string): ReactNode {
    const { citiesInfo, postReviewInProgress } = this.props;
    return citiesInfo && this.getButton({ label, loading: postReviewInProgress });
  }

  override renderScreen(): ReactNode {
    return <BelowCaptcha>{super.renderScreen()}</BelowCaptcha>;
  }

  /** Other screens of the application have the same captcha, and live on under this one. */
  override renderOverlay(): ReactNode {
    return this.props.isFocused && <Recpatcha />;
  }
}
