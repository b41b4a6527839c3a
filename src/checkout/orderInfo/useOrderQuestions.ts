import { useEffect, useEffectEvent } from 'react';

interface OrderQuestions<Answer> {
  ask: (orderId: string) => Promise<Answer>;
  /** Answers whether to ask on. */
  onAnswer: (answer: Answer) => boolean;
  onFailure: (error: unknown) => boolean;
  /** Each change is a reason to ask at once. */
  occasion?: unknown;
}

/**
 * Asks the restaurant about an order, at once and then every so often. There is one question at a time: a browser
 * keeps few connections to a server, and silent ones would hold up everything else that the guest does.
 * @param orderId another one begins anew, and late answers about the one before are dropped; without one nothing is asked
 * @param interval in ms; without it there is only one question
 */
export function useOrderQuestions<Answer>(
  orderId: string | undefined,
  interval: number | undefined,
  questions: OrderQuestions<Answer>,
): void {
  const { occasion } = questions;
  const ask = useEffectEvent(questions.ask);
  const onAnswer = useEffectEvent(questions.onAnswer);
  const onFailure = useEffectEvent(questions.onFailure);
  useEffect(() => {
    if (orderId === undefined) return;
    let isOver = false;
    let isAsking = false;
    const next = async () => {
      if (isAsking) return;
      isAsking = true;
      const react = await ask(orderId).then(
        (answer) => () => onAnswer(answer),
        (error) => () => onFailure(error),
      );
      isAsking = false;
      if (!isOver && !react()) stop();
    };
    const timer = interval && setInterval(next, interval);
    const stop = () => {
      isOver = true;
      clearInterval(timer);
    };
    next();
    return stop;
  }, [orderId, interval, occasion]);
}
