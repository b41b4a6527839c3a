import type { Calls } from '../call';

export const contentCalls: Calls = {
  'GET /api/json/action': () => [],
  'GET /api/json/feedbackssubjects': () => [],
  'GET /api/json/notifications': () => [],
};
