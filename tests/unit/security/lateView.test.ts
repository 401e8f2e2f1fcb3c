import { expect, test } from 'vitest';

import { takeDown, useCameraReports } from '../../../src/security/reports';

test.each([
  ['loading', 'playing', 'playing'],
  ['playing', 'stopped', 'stopped'],
  // A picture that arrives after its page was left.
  ['stopped', 'playing', 'stopped'],
  // The end of what was shown before this.
  ['loading', 'stopped', 'loading'],
])('after "%s", the report "%s" leaves "%s"', (before, report, view) => {
  useCameraReports.setState({ view: before });
  takeDown('onCamViewResult', report);
  expect(useCameraReports.getState().view).toBe(view);
});
