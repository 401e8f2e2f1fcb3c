import { Text, View } from 'react-native';

import type { Sharer } from '../../account/sharing';
import { IconBell, IconInitsCircle, IconRight } from '../../icons/life';
import { isInstallerCode } from '../../state/app';
import { useLife } from '../../theme/LifeTheme';
import { Touch } from '../../widgets/Touch';
import { Tag } from './Tag';

interface Props extends Pick<Sharer, 'firstName' | 'lastName' | 'email'> {
  installerCode?: string;
  isOwner?: boolean;
  isMe?: boolean;
  isPending?: boolean;
  /** Its phone can be made to ring. */
  rings?: boolean;
  /** Without it the line only tells who there is. */
  onPress?: () => void;
}

const initial = (name: string) => Array.from(name)[0] ?? '';

/** A person: name, what they are, and their e-mail. */
export function AccountInfoCell({ firstName, lastName, email, installerCode = '', rings, onPress, ...is }: Props) {
  const { styles, constants } = useLife();
  const { s, m } = constants.space;
  const name = `${firstName} ${lastName}`.trim();
  const says = [name || email, is.isMe && 'Me', is.isOwner && 'OWNER', is.isPending && 'PEND', name && email].filter(
    Boolean,
  );
  const line = [styles.tallRow, { minHeight: 1.1 * constants.rowHeight, gap: m }];
  const Right = rings ? IconBell : IconRight;
  const content = (
    <>
      <IconInitsCircle
        isSolid
        inits={initial(firstName) + initial(lastName) || initial(email).toUpperCase() || '?'}
        style={{ ...styles.icon_large, width: 1.3 * constants.icon.large, height: 1.3 * constants.icon.large }}
      />
      <View style={styles.fill}>
        <View style={[styles.row, { gap: s }]}>
          <Text numberOfLines={1} style={[styles.strong, { flexShrink: 1 }]}>
            {`${name || email}${is.isMe ? ' (Me)' : ''}`}
          </Text>
          {isInstallerCode(installerCode) && <Tag text="Installer" />}
          {is.isOwner && <Tag text="OWNER" />}
          {is.isPending && <Tag text="PEND" warns />}
        </View>
        {name !== '' && (
          <Text numberOfLines={1} style={styles.note}>
            {email}
          </Text>
        )}
      </View>
      {onPress && <Right style={styles.icon} />}
    </>
  );
  if (!onPress) return <View style={line}>{content}</View>;
  return (
    <Touch label={says.join(', ')} onPress={onPress} style={line}>
      {content}
    </Touch>
  );
}
