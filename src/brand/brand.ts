import { buildSettings } from '../platform/settings';
import { brandSvgs } from './artwork';
import { brandDefaultHeaderPhoto } from './defaultHeaderPhoto';

const brandColor = 'rgba(58,176,200,1)';

/** What makes this edition of the app: names, colours, links and edition flags. Read-only. */
export const brand = {
  brandName: 'Halvio' as string,
  /** Ends in ",1)": the theme derives the paler variants from it. */
  brandColor,
  brandColorModern: 'rgba(13,97,175,1)',
  brandWebsite: buildSettings.webHost,
  brandAndroidNotificationChannelID: 'halvio_notif_ch',
  /** An edition for air conditioning only hides everything else. */
  acOnlyOEM: false as boolean,
  brandTermsAndPrivacyPolicyURL: `${buildSettings.webHost}/html/Vorinth_Components_Privacy_Policy.txt`,
  brandRecipeTemplateURL: `${buildSettings.apiHost}/cfgs/halvio_recipe_selections.js`,
  brandDemoTemplateURL: `${buildSettings.apiHost}/cfgs/halvio_nakeddemopreset.js`,
  brandLatestVerURL: `${buildSettings.apiHost}/cfgs/halvio_latestversions.cfg`,
  brandiOSAppStore: `itms-apps://itunes.apple.com/app/id${buildSettings.iosAppStoreId}`,
  brandAndroidAppStore: `market://details?id=${buildSettings.androidApplicationId}`,
  userRegAPIURL: `${buildSettings.apiHost}/sso/signup`,
  installerRegAPIURL: `${buildSettings.apiHost}/pro/signup`,
  brandWelcomeType: 'UpdtToV3',
  brandStyles: {
    /** The logo at the top of the drawer menu. */
    menuLogo: {
      width: 138,
      height: 70,
      color: brandColor,
      alignItems: 'center',
      justifyContent: 'center',
      alignSelf: 'center',
      marginVertical: 15,
    },
  },
  brandDefaultHeaderPhoto,
  brandSvgs,
} as const;
