import { useImperativeHandle, useRef, useState } from 'react';
import { serverNow } from '../../core/zoneTime';
import { useAppSelector } from '../../store/hooks';
import { diffSelector } from '../../store/selectors';
import { Theme } from '../../theme/Theme';
import { birthdayError, maskDate } from './birthdayMask';
import type { FieldHandle, FieldProps } from './FormField';
import { FormInput } from './FormInput';

/** Takes a whole date that can be a birthday, and nothing else: the server keeps it for good. */
export function BirthdayInput({ value, onValueChange, onRef, onBlur, ...field }: FieldProps) {
  const diff = useAppSelector(diffSelector);
  const [text, setText] = useState(value ?? '');
  const [isAccepted, setIsAccepted] = useState(Boolean(value));
  const [error, setError] = useState<string | null>(null);
  const { date, birthDay } = Theme.dictionary;

  const change = (name: string, typed: string) => {
    const masked = maskDate(typed, text);
    if (masked === text) return;
    setText(masked);
    if (masked.length < date.format.length) {
      setIsAccepted(false);
      return;
    }
    const problem = birthdayError(masked, serverNow(diff));
    setError(problem);
    setIsAccepted(!problem);
    if (!problem) onValueChange(name, masked);
  };

  /** What is shown isn't a birthday, so the form mustn't keep an earlier one. */
  const settle = () => {
    if (!isAccepted && value) onValueChange(field.name, '');
  };
  const input = useRef<FieldHandle>(null);
  useImperativeHandle(onRef, () => ({ focus: () => input.current?.focus(), settle }));

  return (
    <FormInput
      {...field}
      onRef={input}
      value={text}
      onValueChange={change}
      onBlur={() => {
        settle();
        onBlur();
      }}
      keyboardType="number-pad"
      placeholder={date.placeholder}
      maxLength={date.format.length}
      warning={birthDay.warning}
      success={isAccepted}
      error={error}
    />
  );
}
