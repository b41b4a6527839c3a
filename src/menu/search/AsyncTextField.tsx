import { useEffect, useRef, useState } from 'react';
import { TextField, type TextFieldProps } from '../../ui/text/TextField';

interface AsyncTextFieldProps extends Omit<TextFieldProps, 'value'> {
  /** In ms. */
  debounce?: number;
}

/** A text field that tells of the text once the guest pauses. */
export function AsyncTextField({ debounce = 250, onChangeText, ...field }: AsyncTextFieldProps) {
  const [text, setText] = useState('');
  const pause = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(pause.current), []);

  const change = (next: string) => {
    setText(next);
    clearTimeout(pause.current);
    pause.current = setTimeout(() => onChangeText?.(next), debounce);
  };
  return <TextField {...field} value={text} onChangeText={change} />;
}
