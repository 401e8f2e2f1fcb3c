/** Advice for whoever adds something: where a hub isn't found, and at the steps of cameras, their sensors and garage doors. */
import { brand } from '../brand/brand';
import { GraphBosmaAccessoryReset, GraphBosmaSentryReset } from './pairingDrawings';
import { TipText, tip } from './Tip';

/**
 * Not exported, and nothing but tips should be: the samples page draws each export of this module
 * as a component.
 */
const { brandName } = brand;

/**
 * The text is put together once, as the module loads, so it keeps the brand's name of that moment.
 */
export const TipNoLocalDevice = tip({
  title: `:(   No ${brandName} Wifi Bridge Found`,
  message: `Please make sure:\n • Your ${brandName} Wifi Bridge is powered on.\n • Your ${brandName} Wifi Bridge is connected to the network router.\n • Your phone and your ${brandName} Wifi Bridge are in the same subnet.\n`,
});

/**
 * Step 3 is a child and not part of the message, because the drawing of the button has to come
 * before it. The drawing gets no style and so takes its full size of 300 by 178, which is why this
 * tip asks for far more height than those with text alone.
 */
export const TipCamPairingDeviceInitialization = tip({
  height: 350,
  message:
    '1. Power on the device and wait for a few seconds.\n2. Press and hold the Reset button until hearing voice prompt "system reset".',
  children: (
    <>
      <GraphBosmaSentryReset />
      <TipText text={'3. Once hearing voice prompt "waiting for connection", click "Next" to proceed.'} />
    </>
  ),
});

export const TipCamPairingWifiConfig = tip({
  height: 100,
  message: '1. Support WPA or WPA2 network\n2. Support 2.4GHz Wi-Fi only(5GHz not supported).',
});

export const TipCamPairingScanQRCode = tip({
  height: 70,
  message: 'Place the QR code approximately 10cm front facing the camera.',
});

export const TipCamAddAccessoryInitialization = tip({
  height: 350,
  message: 'Please remove the plastic strap, then press and hold the button for 3 seconds.\n',
  children: <GraphBosmaAccessoryReset />,
});

export const TipPairCenturionGarageDoor = tip({
  height: 70,
  message:
    '    To pair a new Centurion garage door, simply request a token below and paste it to Centurion App -> Share to a user\n',
});
