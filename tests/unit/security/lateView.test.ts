import { expect, test } from 'vitest';

import { takeDown, useCameraReports } from '../../../src/security/reports';

test('a picture that arrives after its page was left is not taken for one that plays', () => {
  const viewAfter = (before: string) => {
    useCameraReports.setState({ view: before });
    takeDown('onCamViewResult', 'playing');
    return useCameraReports.getState().view;
  };
  expect([viewAfter('loading'), viewAfter('stopped')]).toEqual(['playing', 'stopped']);
});
