import { useEffect, useState } from 'react';
import { Text, View } from 'react-native';

import { isWallAccount } from '../../account/sharing';
import { useDefaultUser } from '../../account/useDefaultUser';
import { useLatestVersions } from '../../account/useLatestVersions';
import { brand } from '../../brand/brand';
import { agrees, agreesToLose } from '../../control/questions';
import { showSheet } from '../../control/sheetMessages';
import { life, send, useNativeEvent, useWhileShown } from '../../data';
import { FormPage, FormSection } from '../../frames/form/FormPage';
import { LineFrame, ValueText } from '../../frames/form/LineFrame';
import { ScreenFrame } from '../../frames/ScreenFrame';
import { IconHub, IconRight } from '../../icons/life';
import { DEVICE_TYPE, IS_IOS_DEVICE, IsWallController } from '../../platform/device';
import { openLink } from '../../platform/links';
import { accessibleSystem, appCommand, type Row } from '../../protocol';
import { themeWords, useApp } from '../../state/app';
import { goHome, openDiagnosis, useLifeNavigation } from '../../state/navigation';
import { useLife } from '../../theme/LifeTheme';
import { isNewer } from '../../values/versions';
import { PageButton, Touch } from '../../widgets/Touch';
import { AccountInfoCell } from './AccountInfoCell';
import { CallSettings } from './CallSettings';
import { NewsLine } from './NewsLine';
import { SignInPage } from './SignInPage';
import { Tag } from './Tag';

/** Who is signed in, the systems of the account, and what this app is. */
export function AccountMenu() {
  const account = useDefaultUser(showSheet);
  const { user, isSignedIn, isInstaller, loadDefaultUser, loadAccessibleDevices, logout } = account;
  const { push } = useLifeNavigation();
  // In the older interface the settings are those of the systems.
  const title = useApp(({ theme }) => IsWallController && theme === 'life') ? 'Settings' : 'Account';
  const [isLoaded, setLoaded] = useState(false);
  useWhileShown(() => {
    void loadDefaultUser().then(() => setLoaded(true));
    void loadAccessibleDevices();
  }, String(isSignedIn));

  if (!isLoaded) return <ScreenFrame title={title} />;
  if (!isSignedIn && !IsWallController) return <SignInPage title={title} />;

  async function linkHub() {
    const message =
      'You are about to link a system to your account. If it is a client system, please let client to link with their accounts. Proceed anyway?';
    if (!isInstaller || (await agrees('Installer Link New System', message))) {
      push('LifeRegister', { entrypage: 'HubInstall' });
    }
  }
  async function leave() {
    if (!(await agreesToLose('Log Out', 'You need your password to log in again.'))) return;
    await logout();
    goHome();
  }
  return (
    <FormPage title={title}>
      <AccountInfoCell
        firstName={user.firstName}
        lastName={user.lastName}
        email={user.email}
        installerCode={user.installerCode}
        onPress={isWallAccount(user.email) ? undefined : () => push('LifeAccount', { entrypage: 'AccountInfo' })}
      />
      <FormSection
        title="Systems"
        {...(!IsWallController && { add: { label: 'Link A New System', onPress: () => void linkHub() } })}
        note={account.accessibleSystems?.length === 0 ? 'No system is linked to this account yet.' : undefined}
      >
        {account.accessibleSystems?.map((row) => (
          <SystemLine key={row.join(',')} row={row} />
        ))}
      </FormSection>
      {DEVICE_TYPE === 'android' && !IsWallController && <CallSettings />}
      <AboutApp isInstaller={isInstaller} />
      {!IsWallController && <PageButton title="Log Out" onPress={() => void leave()} />}
    </FormPage>
  );
}

/** By how the account reaches it. */
const accessTags = ['LOCAL', 'USER', 'INSTALL'];

/** A system that the account may use. */
function SystemLine({ row }: { row: Row }) {
  const { styles, constants } = useLife();
  const { push } = useLifeNavigation();
  const { uid, name, owned, access = 0, infoJson } = accessibleSystem.read(row);
  const somebodyWaits = owned && infoJson.HasWaitinglist === 1;
  const tag = owned ? 'OWNER' : (accessTags[access] ?? 'USER');
  const tags = (
    <View style={[styles.row, { flexWrap: 'wrap', gap: constants.space.s }]}>
      {somebodyWaits && <Tag text="PEND" warns />}
      {!IsWallController && <Tag text={tag} />}
    </View>
  );
  return (
    <Touch
      label={[name, uid, !IsWallController && tag, somebodyWaits && 'somebody waits'].filter(Boolean).join(', ')}
      onPress={() => push('LifeAccount', { entrypage: 'System', uid })}
      style={[styles.tallRow, { gap: constants.space.m }]}
    >
      <IconHub style={styles.icon_large} />
      <View style={styles.fill}>
        <Text numberOfLines={1} style={styles.strong}>
          {name || uid}
        </Text>
        {name !== '' && <Text style={styles.note}>{uid}</Text>}
        {constants.isNarrow && tags}
      </View>
      {!constants.isNarrow && tags}
      <IconRight style={styles.icon} />
    </Touch>
  );
}

const store = { ios: brand.brandiOSAppStore, android: brand.brandAndroidAppStore };

function AboutApp({ isInstaller }: { isInstaller: boolean }) {
  const { push } = useLifeNavigation();
  const isNewUI = useApp(({ theme }) => theme === 'life');
  const { app, pellar } = useLatestVersions();
  const [companion, setCompanion] = useState({ SSID: '', VER: '' });
  useNativeEvent('onRecvDravelWifi', (told) =>
    setCompanion((held) => ({
      SSID: told.SSID.replaceAll('"', '') || held.SSID,
      VER: told.VER.replaceAll('"', '') || held.VER,
    })),
  );
  // Hubs answer, and so does what accompanies a wall controller.
  useEffect(() => void send(appCommand('localServices')), []);
  const [own, latest] = IsWallController ? [companion.VER, pellar] : [life.ver, app];
  const update = own && latest && isNewer(latest, own) ? latest : '';
  const version = update ? `${own}, ${update} is available` : own;
  const switchTheme = async () => {
    const isSure = await agrees('Switch to Old UI', 'Are you sure to switch back to modern user interface?');
    if (!isSure) return;
    goHome();
    void send(appCommand('switchTheme', themeWords.older));
  };
  const isInStore = update !== '' && !IsWallController && DEVICE_TYPE !== 'web';
  return (
    <FormSection title="About">
      {!IsWallController && <NewsLine />}
      {version !== '' && (
        <LineFrame
          title="Version"
          says={version}
          onPress={isInStore ? () => void openLink(store[IS_IOS_DEVICE ? 'ios' : 'android']) : undefined}
        >
          <ValueText text={version} />
        </LineFrame>
      )}
      {companion.SSID !== '' && (
        <LineFrame title="Wi-Fi">
          <ValueText text={companion.SSID} />
        </LineFrame>
      )}
      {!IsWallController && (
        <LineFrame
          title="Installer"
          says={isInstaller ? 'Yes' : ''}
          onPress={() => push('LifeAccount', { entrypage: 'Installer' })}
        />
      )}
      <LineFrame title="Diagnosis" onPress={openDiagnosis} />
      {isNewUI && <LineFrame title="Switch to Old UI" onPress={() => void switchTheme()} />}
      <LineFrame title="Terms and Privacy" onPress={() => push('LifeAccount', { entrypage: 'AccountTerms' })} />
    </FormSection>
  );
}
