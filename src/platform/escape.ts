/** A browser's Escape key and its "back". Phones have a back action, which the system brings to what it belongs to. */
export const useEscape = (_isOpen: boolean, _onBack: () => void): void => {};
