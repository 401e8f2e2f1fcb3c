/*
 * Checks how the terms hook cleans up the text it fetches, and that a web page sent in its place
 * counts as no text.
 */
import { act, renderHook } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';

import { useTerms } from '../../../src/account/useTerms';
import * as http from '../../../src/native/http';

afterEach(() => vi.restoreAllMocks());

// String.raw keeps the backslashes, so the answer holds the characters \n\r, which are read as two
// line breaks.
test.each([
  { answer: String.raw`Terms of use\n\rBe kind.`, read: 'Terms of use\n\nBe kind.' },
  { answer: '\n<!DOCTYPE html><title>Hotel Wi-Fi</title>', read: '' },
])('$answer is read as $read: only terms can be accepted', async ({ answer, read }) => {
  vi.spyOn(http, 'cloudFetch').mockResolvedValue(new Response(answer));
  const { result } = renderHook(useTerms);
  // An empty act gives the fetch started by rendering time to settle.
  await act(async () => {});
  expect(result.current).toMatchObject({ text: read, isLoading: false });
});
