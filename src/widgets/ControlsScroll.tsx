/** Controls follow a finger within pages that scroll: until it is let go, the page must stay where it is. */
import { createContext, type Ref, use, useState } from 'react';
import { type GestureResponderEvent, ScrollView, type ScrollViewProps } from 'react-native';

import { IS_IOS_DEVICE } from '../platform/device';

const Hold = createContext(() => {});

/** A page that scrolls, and holds still for the controls on it. */
export function ControlsScroll(props: ScrollViewProps & { ref?: Ref<ScrollView> }) {
  const [isHeld, setHeld] = useState(false);
  const letGo = () => setHeld(false);
  return (
    <Hold value={() => setHeld(IS_IOS_DEVICE)}>
      <ScrollView
        automaticallyAdjustKeyboardInsets
        keyboardShouldPersistTaps="handled"
        scrollEnabled={!isHeld}
        onTouchEnd={letGo}
        onTouchCancel={letGo}
        {...props}
      />
    </Hold>
  );
}

/** Props of the control's view; `onTake` is called when it has got the finger. */
export function useStillPage(onTake?: (event: GestureResponderEvent) => void) {
  const hold = use(Hold);
  return {
    /** In a browser, where two fingers still enlarge the page, and against selected texts. */
    style: { touchAction: 'pinch-zoom', userSelect: 'none' } as object,
    onResponderGrant(event: GestureResponderEvent) {
      hold();
      onTake?.(event);
      return true; // on Android a page then leaves the finger alone
    },
    onResponderTerminationRequest: () => false,
  };
}
