import { useState } from 'react';

import { brand } from '../brand/brand';
import { showSheet } from '../control/sheetMessages';
import { useAtFirst } from '../control/useAtFirst';
import { fetchFromWeb } from '../data';
import { messages } from './messages';

/** The four signs that part the paragraphs: the text has these, not the line breaks that they stand for. */
const BREAK = String.raw`\n\r`;

/** The terms are plain text. In place of them the network of a hotel may show its own page. */
const isWebPage = (text: string) => /^\s*</.test(text);

async function loadTerms(): Promise<string> {
  try {
    const response = await fetchFromWeb(brand.brandTermsAndPrivacyPolicyURL);
    const text = response.ok ? await response.text() : '';
    return isWebPage(text) ? '' : text.replaceAll(BREAK, '\n\n');
  } catch {
    return '';
  }
}

/** The terms of use, as the maker's web server has them. */
export function useTerms() {
  const [text, setText] = useState('');
  const [isLoading, setLoading] = useState(true);

  async function load() {
    setLoading(true);
    const terms = await loadTerms();
    setText(terms);
    setLoading(false);
    if (!terms) void showSheet(...messages.termsUnanswered);
  }
  useAtFirst(load);

  return { text, isLoading, load };
}
