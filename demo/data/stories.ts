import { idOf } from './ids';
import { picture } from './pictures';

/** Words that read the same in both languages: the stories begin before the guest has chosen a town. */
export const covers = [
  { key: 'lisaveta', lines: ['Лисавета'], note: '♥' },
  { key: 'chanterelle', lines: ['Лисичка'], note: 'NEW' },
  { key: 'combo', lines: ['Комбо'], note: '3 = 1' },
  { key: 'code', lines: ['LISA10'], note: '−10%' },
] as const;

/** Stories for the application's remote configuration. They name whole addresses of their pictures. */
export const storiesAt = (origin: string) => ({
  version: 1,
  duration: 4000,
  skip: true,
  storiesList: covers.map(({ key }) => ({
    id: idOf('story', key),
    image: `${origin}${picture('stories', key).Path}`,
  })),
});
