import { apiClient, type Outcome } from './api/http.ts';
import { KeptReports } from './keptReports.ts';

const isRefused = ({ settles }: Outcome) => 'reason' in settles && typeof settles.reason === 'string';
const activities = new KeptReports<Outcome>(
  'unsentActivities',
  (outcome) => outcome.body !== undefined || isRefused(outcome),
);

/** Sends what a child has achieved in lessons beside the web learning app, and the server doesn't have yet. */
export const sendActivitiesAgain = (child?: string): Promise<number> =>
  activities.sendAgain(
    ({ studentId }) => studentId === child,
    ({ url, params }) => apiClient.send({ url, params }, { method: 'POST' }),
  );
