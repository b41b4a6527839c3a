import { type Calls, Refusal } from '../call';

export const cabinetCalls: Calls = {
  'GET /api/json/v2/profile': () => {
    throw new Refusal(1, 'Not signed in');
  },
  'GET /api/json/presents': () => [],
  'GET /api/json/birthday-selected-present': () => ({ ProductID: '00000000-0000-0000-0000-000000000000' }),
  'GET /api/json/cabinetAddress': () => [],
};
