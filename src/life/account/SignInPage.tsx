import { Text, View } from 'react-native';
import { SignInPanel } from '../../frames/form/SignInPanel';
import { ScreenFrame } from '../../frames/ScreenFrame';
import { Splash } from '../../frames/Splash';
import { IS_IOS_DEVICE } from '../../platform/device';
import { useLife } from '../../theme/LifeTheme';

const enabled = [
  'Weather',
  ...(IS_IOS_DEVICE ? ['Apple HomeKit'] : []),
  'Google Home',
  'Amazon Alexa',
  'SmartThings, IFTTT',
];

/** The account's page while nobody is signed in: homes can be seen without an account, as long as one is in them. */
export function SignInPage({ title }: { title: string }) {
  const { styles } = useLife();
  return (
    <ScreenFrame title={title}>
      <Splash>
        <SignInPanel />
        <View style={{ alignItems: 'center' }}>
          <Text style={styles.strong}>For enabling:</Text>
          {enabled.map((name) => (
            <Text key={name} style={styles.value}>
              + {name}
            </Text>
          ))}
          <Text style={styles.value}>more ...</Text>
        </View>
      </Splash>
    </ScreenFrame>
  );
}
