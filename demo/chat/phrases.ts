/*
 * Holds what the demo's operators say and picks the answer to a question by keywords. Texts are
 * pairs, Russian first and Ukrainian second, and the room chooses between them by its language.
 */
import type { Language, Text } from '../data/languages';

export const operators: Readonly<Record<Language, { id: string; name: string }>> = {
  RU: { id: 'operator-ru', name: 'Маша' },
  UA: { id: 'operator-ua', name: 'Оксана' },
};

export const joined: Text = ['К чату присоединилась Маша', 'До чату приєдналася Оксана'];

export const greeting: Text = [
  'Здравствуйте! Спрашивайте о доставке, промокодах, аллергии — обо всём, что волнует.',
  'Вітаю! Запитуйте про доставку, промокоди, алергію — про все, що хвилює.',
];

/**
 * The room sends the text first, then the picture as a message of its own, and later replaces the
 * text with the correction.
 */
interface Answer {
  text: Text;
  /** Path of a picture that comes with it. */
  picture?: string;
  /** The operator has mistyped, and mends it. */
  correction?: Text;
  /**
   * The answer carries the visitor's question as a quote.
   */
  isQuoting?: boolean;
}

/**
 * Order matters, because the first match wins: a question about both delivery and a promo code
 * gets the delivery answer. The patterns match stems in both languages.
 */
const answers: readonly { about: RegExp; answer: Answer }[] = [
  {
    about: /достав/i,
    answer: {
      text: ['Привезём за чсс, раньше тоже бывает.', 'Привеземо за гдину, раніше теж буває.'],
      correction: ['Привезём за час, раньше тоже бывает.', 'Привеземо за годину, раніше теж буває.'],
    },
  },
  {
    about: /промокод/i,
    answer: {
      text: [
        'LISA10 даёт 10% на всё меню. Введите его в корзине.',
        'LISA10 дає 10% на все меню. Введіть його в кошику.',
      ],
      isQuoting: true,
    },
  },
  {
    about: /аллерг|алерг/i,
    answer: {
      text: [
        'Состав есть у каждого блюда. Без орехов и молока, например, эта пицца:',
        'Склад є в кожної страви. Без горіхів і молока, наприклад, ця піца:',
      ],
      picture: '/upload/promotions/chanterelle.webp',
    },
  },
];

const promise: Answer = {
  text: ['Спрошу на кухне и вернусь к Вам.', 'Запитаю на кухні й повернуся до Вас.'],
};

/**
 * A question that matches no pattern gets the promise to ask the kitchen.
 */
export const answerTo = (question: string): Answer =>
  answers.find(({ about }) => about.test(question))?.answer ?? promise;

export const you: Text = ['Вы', 'Ви'];
