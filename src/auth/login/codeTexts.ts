import type { AppConfigService } from '../../core/AppConfigService';
import { AuthVariants } from '../../store/enums';
import { Theme } from '../../theme/Theme';

export interface CodeTexts {
  title: string;
  /** Stands above the phone number. Without it the number isn't shown either. */
  description?: string;
  /** Label of the button that asks for another code, when it isn't the usual one. */
  resend?: string;
  /** Of the wait for that button, likewise. */
  countdown?: string;
}

type CodeSettings = Partial<
  Pick<AppConfigService, 'authCodeDescription' | 'authCodeResend' | 'authCodeTitle' | 'flashcall'>
>;

/**
 * What the screen for the code says.
 * @param authVariant how the code was sent, an `AuthVariants` value
 */
export function codeTexts(authVariant: number | undefined, settings: CodeSettings): CodeTexts {
  const { auth } = Theme.dictionary;
  if (authVariant === AuthVariants.Telegram) return { title: auth.authVariantTelegramTitle };

  const resendText = settings.authCodeResend || (settings.flashcall && auth.resendFlashcall);
  const countdown = resendText ? `${resendText} ${auth.afterTimer}` : undefined;
  if (authVariant === AuthVariants.Flashcall) {
    return {
      title: auth.enterFlashсallTitle,
      description: auth.enterFlashcallDescription,
      resend: auth.resendFlashcall,
      countdown,
    };
  }
  const description = settings.authCodeDescription || auth.codeSentOn;
  return {
    title: settings.authCodeTitle || auth.enterCode,
    description: description.replace('<PHONE>', '').trim(),
    countdown,
  };
}
