/** The pictures at the top of the home and in the list of rooms. */
import { useEffect, useRef, useState } from 'react';
import { Image, type ImageStyle, type StyleProp, Text, View, type ViewStyle } from 'react-native';

import type { StoredPicture } from '../native/makersPackage';
import { nativeView } from '../native/nativeView';
import { INSTALLER_SITE } from '../protocol';
import { useApp } from '../state/app';
import { useLife } from '../theme/LifeTheme';
import { loadPhoto } from './loadPhoto';

/** The logo of installers who have none of their own. */
const usualLogo = async () => `data:image/jpeg;base64,${(await import('../brand/installerLogo')).brandInstallerLogo}`;

function DrawnPhoto({ groupid, needrefresh, fit, style }: StoredPicture) {
  const { constants } = useLife();
  const [photo, setPhoto] = useState<string>();
  const newest = useRef<{ groupid: string }>(undefined);
  useEffect(() => {
    if (needrefresh !== 'true' && newest.current?.groupid === groupid) return;
    const read = { groupid };
    newest.current = read;
    loadPhoto(groupid)
      .then(async (stored) => stored ?? (fit === 'true' ? usualLogo() : undefined))
      .then((found) => newest.current === read && setPhoto(found))
      .catch(() => {}); // the default picture stays
  }, [groupid, needrefresh, fit]);
  if (fit === 'true' && !photo) return null;
  return <Photo source={photo || constants.defaultB64Photo} fit={fit === 'true'} style={style} />;
}

const NativePhoto = nativeView('RNHeaderImage', DrawnPhoto);

/** Long enough for the native view to be told of one value before the next. */
const TURN = 100;

/** "true" for a moment after each change of the account: it may have been to a picture, and the view only hears of turns. */
function useRenewal(): string {
  const changes = useApp((app) => app.reloadTrigger);
  const [told, setTold] = useState({ changes, isNew: false });
  useEffect(() => {
    if (!told.isNew && told.changes === changes) return;
    // What changes in that moment is told by a turn of its own.
    const next = told.isNew ? { ...told, isNew: false } : { changes, isNew: true };
    const timer = setTimeout(() => setTold(next), TURN);
    return () => clearTimeout(timer);
  }, [told, changes]);
  return told.isNew ? 'true' : '';
}

/** The picture that the native side keeps for a site or a room. */
function StoredPhoto(props: Omit<StoredPicture, 'needrefresh'>) {
  return <NativePhoto {...props} needrefresh={useRenewal()} />;
}

function Photo({ source, fit, style = whole }: { source: string; fit?: boolean; style?: StyleProp<ImageStyle> }) {
  return <Image source={{ uri: source }} resizeMode={fit ? 'contain' : 'cover'} style={style} aria-hidden />;
}

const whole = { width: '100%', height: '100%' } as const;

interface HeaderImageProps {
  style?: StyleProp<ViewStyle>;
  installercode?: string;
  /** One letter: the stored picture. Longer: the picture itself, as a data address. Empty: the default one. */
  b64: string;
  siteid?: string;
}

export function HeaderImage({ style, installercode = '', b64, siteid = '' }: HeaderImageProps) {
  const { constants } = useLife();
  const groupid = installercode.length === 6 && siteid === INSTALLER_SITE ? '090' : siteid;
  return (
    <View style={[{ overflow: 'hidden' }, style]}>
      {b64.length === 1 ? (
        <StoredPhoto groupid={groupid} style={whole} />
      ) : (
        <Photo source={b64 || constants.defaultB64Photo} />
      )}
    </View>
  );
}

/** The installer's logo in a white circle on black, above the texts of the header. */
export function HeaderInstallerImage({ siteid = '' }: Pick<HeaderImageProps, 'siteid'>) {
  const { styles, constants } = useLife();
  const side = styles.main_richheader_block.height * 0.4;
  const circle = { width: side, height: side, borderRadius: side / 2, backgroundColor: 'white' };
  return (
    <View style={[styles.main_richheader_image, { backgroundColor: constants.installerBlack }]}>
      <View style={[styles.main_richheader_meta, { alignItems: 'flex-start', paddingLeft: '30%' }]}>
        <View style={[circle, { overflow: 'hidden' }]}>
          <StoredPhoto fit="true" groupid={siteid} style={whole} />
        </View>
      </View>
    </View>
  );
}

/** Stands in the picture's place while a new system is set up. */
export function HeaderWizard({ sysuid }: { sysuid: string }) {
  const { styles, constants } = useLife();
  const name = styles.main_richheader_meta_housename;
  return (
    <View style={[styles.main_richheader_image, { backgroundColor: constants.installerBlack }]}>
      <View style={styles.main_richheader_meta}>
        <Text numberOfLines={2} style={[name, { width: '50%', fontSize: name.fontSize * 0.8 }]}>
          {sysuid}
        </Text>
      </View>
    </View>
  );
}
