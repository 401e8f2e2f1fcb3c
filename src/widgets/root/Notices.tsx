/*
 * Shows the notices that the platform's store holds as a column of cards, and takes no room when
 * there are none. A card doesn't remove itself: a press calls the `close` that came with its
 * notice, and the card goes once the store drops it. The space between the cards lets touches
 * through to the app.
 */
import { Image, Text, View } from 'react-native';

import { type ShownNotice, useNotices } from '../../platform/notices';
import { useLife } from '../../theme/LifeTheme';
import { Touch } from '../Touch';

/**
 * A picture from an address has no height of its own in the layout, so the ratio gives it one: 320
 * wide makes 180 high.
 */
const PICTURE_RATIO = 16 / 9;

/** Notifications over the app, where the system shows none of its own. Mounted once, at the root. */
export function Notices() {
  const { constants } = useLife();
  const notices = useNotices();
  if (notices.length === 0) return null;
  const { m } = constants.space;
  return (
    <View style={{ margin: m, alignItems: 'center', gap: m, pointerEvents: 'box-none' }}>
      {notices.map((notice) => (
        <NoticeCard key={notice.id} {...notice} />
      ))}
    </View>
  );
}

/**
 * Without actions there is one button, "Close", which passes undefined and so differs from a
 * chosen action. Action names serve as keys too, so they must differ within a notice.
 */
function NoticeCard({ title, body, image, actions = [], close }: ShownNotice) {
  const { styles, constants } = useLife();
  const { m, s } = constants.space;
  return (
    <View role="alert" style={[styles.card, { width: '100%', maxWidth: 480, boxShadow: '0 4px 16px rgba(0,0,0,0.3)' }]}>
      <View style={{ padding: m, gap: s }}>
        <Text style={styles.title}>{title}</Text>
        {!!body && <Text style={styles.text}>{body}</Text>}
        {!!image && <Image source={{ uri: image }} style={{ width: '100%', aspectRatio: PICTURE_RATIO }} />}
      </View>
      <View style={styles.modal_line} />
      <View style={styles.row}>
        {(actions.length > 0 ? actions : ['Close']).map((name) => (
          <Touch
            key={name}
            label={name}
            onPress={() => close(actions.length > 0 ? name : undefined)}
            style={[styles.modal_option, styles.fill]}
          >
            <Text style={styles.modal_button}>{name}</Text>
          </Touch>
        ))}
      </View>
    </View>
  );
}
