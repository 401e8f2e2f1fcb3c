/** What the page's address says, which the app keeps in the addresses of all its pages. */
export function wordOfPage(name: 'home' | 'cloud' | 'hubs'): string | null {
  const { location } = globalThis as Partial<typeof globalThis>;
  return new URLSearchParams(location?.search).get(name);
}
