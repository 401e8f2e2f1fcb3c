/** The products that the app pairs. */
import { vendorVectorImages as images } from '../products/vendorVectorImages';
import { plain } from './kinds';

export const IconProductCGPO = plain(images.smartplug);
export const IconProductCRFL = plain(images.wallswitch);
export const IconProductCRFS = plain(images.crfs);
export const IconProductCRFS2 = plain(images.crfs2);
export const IconProductPowerMonitor = plain(images.powermonitorcp);
export const IconProductQJW = plain(images.sprell);
export const IconProductQZPK = plain(images.nakedctrl);
export const IconProductReedSwitch = plain(images.reedswitch);
export const IconProductSmartPower = plain(images.smartpowermodule);
export const IconProductTolvanScreen = plain(images.tolvanscreen);
export const IconProductUSBDongle = plain(images.usbdongle);
