/*
 * Pins how single texts from hubs and the cloud are read, and how commands are written. Each test
 * gives one text, or one call, and compares the whole result, with empty and malformed input among
 * the cases. The last test sets five ways of reading a flag side by side.
 */
import { expect, test } from 'vitest';

import { appCommand, manageScene } from '../../../src/protocol';
import { flag, offeredFlag, truth, unlessFalse, unlessZero } from '../../../src/protocol/codecs';
import { readEvent } from '../../../src/protocol/events';
import { hubsFound } from '../../../src/protocol/texts/discovery';
import { garageSummary, strikeSummary } from '../../../src/protocol/texts/doorSummary';
import { type Board, getDevFwVer } from '../../../src/protocol/texts/firmware';
import { ids } from '../../../src/protocol/texts/ids';

test('hubs on the local network', () => {
  // The uid comes without its Mac_ prefix, and the comma that ends each list adds no empty
  // service. A list of just X reads as no services.
  const answer = 'HUB_RESPONSE,Mac_a1b2c3d4e,192.168.1.40,HalvioV2,Lumbrel,||HUB_RESPONSE,Mac_b7c9d0e1f,10.0.0.2,X,||';
  expect(hubsFound(answer)).toEqual([
    { uid: 'a1b2c3d4e', ip: '192.168.1.40', services: ['HalvioV2', 'Lumbrel'] },
    { uid: 'b7c9d0e1f', ip: '10.0.0.2', services: [] },
  ]);
  expect(hubsFound('')).toEqual([]);
});

// The major version counts thousands, so 4.28 is 4028 and 3.70 is 3070. Q306 must not match the
// entry for Q3061, hence 0.
test.each<[Board, number]>([
  ['QMVT', 4028],
  ['Q418', 3070],
  ['Q306', 0],
])('the version of board %s', (board, version) => {
  expect(getDevFwVer('QMVT 4.28 2f5,Q418 3.70 a1,Q3061 9.9 a1', board)).toBe(version);
});

test('doors in one field', () => {
  // The digit before the x is the relay and the number after it the index: Open1x19 is an open
  // door 19 with its relay on.
  expect(garageSummary.read('Closed0x4|Open1x19')).toEqual([
    { open: false, relay: false, idx: '4' },
    { open: true, relay: true, idx: '19' },
  ]);
  expect(garageSummary.read('None')).toEqual([]);
  expect(strikeSummary.read('0x10@7')).toEqual([{ relay: false, pulse: 10, idx: '7' }]);
});

test('events: a list in a text in an object, and payloads that are none', () => {
  // The order of these members matters, as their values are joined into the text by position.
  const kim = { firstName: 'Kim', lastName: 'Lee', id: '7', status: '2', email: 'kim@example.org' };
  const payload = JSON.stringify({ DevShareAcct: JSON.stringify([Object.values(kim).join('|||')]) });
  expect(readEvent('onRecvSharedDevicesSuccessfully', payload).DevShareAcct).toEqual([kim]);
  expect(readEvent('onRecvSharedDevicesSuccessfully', 'oops').DevShareAcct).toEqual([]);
  expect(readEvent('onOTAUpload', '|101|{"WRITE":"OK"}')).toMatchObject({ percent: 101, report: '{"WRITE":"OK"}' });
});

// The status comes as a member of an object or as the first part before @$@. An empty payload or
// status counts as 0, while a bare 1015 is neither form and gives undefined.
test.each([
  ['{"Status":1015}', 1015],
  ['1015@$@a@$@b', 1015],
  ['0@$@x', 0],
  ['', 0],
  ['{"Status":""}', 0],
  ['{"Other":1}', undefined],
  ['1015', undefined],
])('the radio reports %j: it plays %s', (payload, Status) => {
  expect(readEvent('onPellarFMUpdated', payload)).toEqual({ Status });
});

// The schedule joins hour and minute as 7 * 100 + 5, hence 705 without a leading zero.
test.each([
  [appCommand('setFgService', 'yes'), ['setFgService', 'X', 'fgservice', 'yes', '']],
  [appCommand('playLocalMusic', '3001'), ['playLocalMusic', 'X', '3001']],
  [
    appCommand('deleteCam', 'a1b2c3d4e', 'CAM1', 'CAM1'),
    [
      'deleteCam',
      'X',
      'a1b2c3d4e',
      '255',
      '{"Name":"","CamKey":"CAM1","CamSecret":"","Model":"","Version":"","SecurityCode":""}',
      'CAM1',
    ],
  ],
  [
    manageScene.schedule(['999999999', '33', '2'], { start: { hour: 7, minute: 5 } }, 62),
    [
      'setGlobalSceneScheduleTimeSettings',
      'X',
      '999999999',
      '2',
      'SetGlobalSceneScheduleTimeSettings',
      '["705","3163","62"]',
    ],
  ],
])('%j', (command, sent) => expect(command).toEqual(sent));

// The text may be a list with commas, a JSON list, or a JSON object whose keys are the ids. An id
// of digits alone is valid JSON as well, yet has to come out as one id.
test.each([
  ['a1b2c3d4e,b7c9d0e1f', ['a1b2c3d4e', 'b7c9d0e1f']],
  [',a1b2c3d4e_4_3,b7c9d0e1f_1_0,', ['a1b2c3d4e_4_3', 'b7c9d0e1f_1_0']],
  ['["a1b2c3d4e"]', ['a1b2c3d4e']],
  ['{"a1b2c3d4e":"Home"}', ['a1b2c3d4e']],
  ['418204117', ['418204117']],
  ['{}', []],
  ['', []],
])('%j lists %j', (text, all) => {
  expect(ids.read(text)).toEqual(all);
});

// The readers differ on the empty text alone: no for a plain flag, undefined for an offered one,
// yes for those that need an explicit no.
test.each([
  ['1', true, true, true],
  ['true', true, true, true],
  ['0', false, false, false],
  ['false', false, false, false],
  ['', false, undefined, true],
])('a flag that says "%s"', (text, yes, offered, unlessNo) => {
  expect([flag, truth].map(({ read }) => read(text))).toEqual([yes, yes]);
  expect(offeredFlag.read(text)).toBe(offered);
  expect([unlessZero, unlessFalse].map(({ read }) => read(text))).toEqual([unlessNo, unlessNo]);
});
