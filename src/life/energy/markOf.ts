import type { DayEvent } from '../../energy/events';
import { timeOf } from '../../energy/events';
import { IconAircon, IconPlug, IconPower, IconSunRise, IconSunSet, IconThermometer } from '../../icons/life';
import type { Mark } from '../../widgets/charts/plot';

const icons: Readonly<Record<string, Mark['icon']>> = {
  Setpoint: IconThermometer,
  WendexOn: IconPlug,
  Sunrise: IconSunRise,
  Sunset: IconSunSet,
  On: IconPower,
};

const DAY = 86_400;

/** What has happened, on a chart of a day that has so many samples. */
export const markOf =
  (samples: number) =>
  ({ second, kind, text }: DayEvent): Mark => ({
    at: Math.floor((second * samples) / DAY),
    icon: icons[kind] ?? IconAircon,
    text: `${timeOf(second)} ${text}`,
  });
