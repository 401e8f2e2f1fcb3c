/** Advice that screens place beside a setting, under an empty list or at the start of a step. */
import { brand } from '../brand/brand';
import { Tip, type TipProps, tip } from './Tip';

/**
 * Read once when the module loads, and built into the texts below at that moment.
 */
const { brandName } = brand;
/**
 * Shared measures. Each tip spreads them first, so a key written after the spread wins.
 */
const card = { width: 350, height: 150, titleSize: 17, messageSize: 15 };

/**
 * Does not build on card: it sets only its width and leaves height and text sizes to Tip. The line
 * breaks and bullets are part of the message, since it is one string.
 */
export const TipNoSonosSpeaker = tip({
  width: 370,
  title: 'No Sonos Speaker Found',
  message: `\nTo connects a SONOS system, please make sure:\n\n • Your SONOS system and ${brandName} Wifi Bridge are both powered on.\n • Your phone, ${brandName} Wifi Bridge and SONOS system are in the same subnet.\n • Your ${brandName} Wifi Bridge is model QMVT*.\n`,
});

/**
 * The props are fixed at load time, so the text cannot follow the user's state; it therefore
 * speaks to both cases, with a linked account and without one.
 */
export const TipUseSpeaker = tip({
  ...card,
  title: 'Update Automatically',
  message: `If you wish to synchronize your Sonos favorites automatically, you can link your Sonos account. Otherwise it gets updated each time you play Sonos locally via ${brandName} App.`,
});

/**
 * Keeps the width of 350 and the text sizes from card, but its own height of 70 replaces 150. It
 * has no title; the three bullets stand alone.
 */
export const TipUseLightEffect = tip({
  ...card,
  height: 70,
  message: `• Turn on ${brandName} RGB lights with music enabled.\n• Place this device close to music speaker.\n• Turn on effect and enjoy!`,
});

/** The account has none to use. */
export const TipRecipeFeatureNotEnabled = tip({
  ...card,
  title: 'Recipe feature is not enabled',
  message: `\nTo use recipe feature, please use a new ${brandName} Bridge(Model:QMVT) and log in your farreach account.\n\nPlease contact ${brandName} for more information.`,
});

/**
 * The brand name appears in the title only, so the message is a plain string.
 */
export const TipHalvioRecipeWelcome = tip({
  ...card,
  title: `Welcome to ${brandName} recipes world`,
  message: '\nClick "Create New Recipe" to make your first smart home automation recipe.',
});

/**
 * Without a title; the message takes the whole card, at the shared height of 150.
 */
export const TipRecipeFromSelectionNeedsToBeReviewd = tip({
  ...card,
  message:
    'Please review each trigger and action which your fresh imported from "Sample Recipes", make it best fit your system and needs before saving it.',
});

/**
 * The keys are the values TipInputDiverter receives as inputDiverterType and must match them
 * letter for letter. The Record type accepts any string, so the compiler does not catch a wrong
 * one: the lookup gives undefined, spreading that adds no props, and Tip is drawn without title or
 * message. How the start settings work together, by these texts: with a load of 3 kW, a start
 * margin of 0.5 kW and a start delay of 10, solar power must stay above 3.5 kW for 10 minutes
 * before the load starts.
 */
const diverterTips: Record<string, TipProps> = {
  Load: {
    title: ' 💡 Diversion Load',
    message:
      'The total kW of the Diversion Load, running at maximum capacity. \n\rExcluding any Base Load that may be running at the time the Diversion Load starts.\n',
  },
  StartDelay: {
    title: ' 💡 Start Delay',
    message:
      'The time in minutes that the Solar Power Generated must be greater than the Diversion Load + the Start Margin, before the Diversion Load is started. (This helps to ensure the Solar Power Generated is constant and reduces the chance of short cycling the Diversion Load)\n',
  },
  StopDelay: {
    title: ' 💡 Stop Delay',
    message:
      'The time in minutes that must pass after the total Solar Power Generated drops, below the total Power Consumed + the Stop Margin before the Diversion Load is stopped.\n',
  },
  StartMargin: {
    title: ' 💡 Start Margin',
    message:
      'The safety margin in kW that is added to the Diversion Load to prevent excessive cycling of the Diversion Load on start up.\n',
  },
  StopMargin: {
    title: ' 💡 Stop Margin',
    message:
      'The amount in kW that the total Solar Power Generated is allowed to drop below the total Power Consumed before the Diversion Load is stopped. (Use this if you are happy to accept using an amount of mains power to keep the Diversion Load running when the Solar Power Generated dips slightly. This also helps to reduce short cycling of the Diversion Load)\n',
  },
};

/** What a solar-diverter setting means. */
export const TipInputDiverter = ({ inputDiverterType }: { inputDiverterType: string }) => (
  <Tip {...diverterTips[inputDiverterType]} />
);

/**
 * One text for indoor and outdoor humidity. It covers the whole range, so TipAirQuality shows it
 * without looking at the level.
 */
const humidity =
  'For humans relative humidity below 35% feels uncomfortably dry; above 65% feels uncomfortably wet. Human comfort requries the RH to be in the range 35%-65%, ideally between 50%-60%.';

/** What a level on the air-quality bar means. */
const airQualityTips: Record<string, Record<string, string>> = {
  VOCs: {
    Great: 'VOC between 0 to 60 ppb means indoor VOC level is normal.',
    Good: 'VOC between 61 to 200 ppb means indoor VOC level is moderate. Increasing the air exchange between the indoor and outdoor environment to make indoor air fresh.',
    Fair: 'VOC between 201 to 2030 ppb means indoor VOC level is elevated. Increasing the air exchange between the indoor and outdoor environment to make indoor air fresh.',
    Poor: 'VOC higher than 2030 ppb means indoor VOC level is high. The most important sources include cigarette smoke, vehicle-related emissions, building renovation, solvents, household products and pesticides.',
  },
  CO2: {
    Great: 'CO2 between 400 to 600 ppm means indoor CO2 level is healthy and low.',
    Good: 'CO2 between 601 to 900 ppm means indoor CO2 level is acceptable.',
    Fair: 'CO2 between 901 to 1400 ppm means indoor CO2 level may cause drowsiness, discomfort and odors.',
    Poor: 'CO2 higher than 1400 ppm means indoor CO2 level  is excessive and extended exposure to these levels may casue health issues.',
  },
  AQI: {
    Great:
      'AQI between 0 to 50 means air quality is considered satisfactory, and air pollution poses little or no risk.',
    Good: 'AQI between 51 to 100 means air quality is acceptable; however, for some pollutants there may be a moderate health concern for a very small group of people who are unusually sensitive to air pollution.',
    Fair: 'AQI between 101 to 150 means members of sensitive groups may experience health effects. The general public is not likely to be affected.',
    Unhealthy:
      'AQI between 151 to 300 means everyone may begin to experience health effects; members of sensitive groups may experience more serious health effects.',
    Hazadous:
      'AQI higher than 300 means health alert; the entire population is more likely to be affected; everyone may experience more serious health effects.',
  },
};

/**
 * Picks the text by index type, then by level: 'CO2' with 'Fair' gives the one about drowsiness.
 * The level names are not the same for each type: AQI has no 'Poor', so that pair finds nothing.
 * An unknown type or level leaves text undefined, and the `text &&` passes that on as a missing
 * message; without it the tip would read "undefined" after the bulb.
 */
export function TipAirQuality({ indextype, level }: { indextype: string; level: string }) {
  const text = indextype === 'InRH' || indextype === 'OutRH' ? humidity : airQualityTips[indextype]?.[level];
  return <Tip style={{ marginHorizontal: 30, marginTop: 0 }} message={text && ` 💡   ${text}\n`} />;
}
