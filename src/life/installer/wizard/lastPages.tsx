/** The wizard's last pages: what will be written, how it goes, and what remains to be done. */
import { Text, View } from 'react-native';

import { brand } from '../../../brand/brand';
import { StepBody, StepLines } from '../../../frames/form/StepBody';
import { StepIcon } from '../../../frames/form/StepIcon';
import { IconLoading, IconThumb, IconTick, IconWarning, IconWorkforce } from '../../../icons/life';
import type { Result } from '../../../installer/wizard/jobs';
import { lastWord } from '../../../installer/wizard/pages';
import { sensorPlaces } from '../../../installer/wizard/sensors';
import { summaryOf } from '../../../installer/wizard/summary';
import { warningsOf } from '../../../installer/wizard/warnings';
import { IsWallController } from '../../../platform/device';
import { useLife } from '../../../theme/LifeTheme';
import { ListHeading } from '../../../widgets/ListHeading';
import { SensorList } from '../SensorList';
import type { ReadyProps } from './props';

const { brandName } = brand;

/**
 * Spreads steps first, so that its own Confirm replaces the next button in them. Confirm stays
 * available whatever the warnings say. A section without a title gets '' as its key and shows
 * neither heading nor about, so no more than one section may come without a title.
 */
export function SummaryPage({ wizard, ready: { plan, system }, steps }: ReadyProps) {
  const { styles, constants } = useLife();
  // Each warning is its own React key, so the texts must differ from each other.
  const warnings = warningsOf(plan, system);
  return (
    <StepBody
      {...steps}
      picture={<StepIcon icon={<IconWorkforce />} />}
      title="Configuration Summary"
      text="Your settings are:"
      isReadFirst
      next={{ title: 'Confirm', run: wizard.goOn }}
    >
      <StepLines>
        {summaryOf(plan, system).map(({ title = '', about, lines }) => (
          <View key={title}>
            {title !== '' && (
              <View style={[styles.row, { justifyContent: 'space-between', alignItems: 'flex-end' }]}>
                <ListHeading title={title} />
                <Text style={[styles.note, { paddingHorizontal: constants.space.m, paddingBottom: constants.space.s }]}>
                  {about}
                </Text>
              </View>
            )}
            {lines.map(({ key, ...line }) => (
              <SummaryLine key={key} {...line} />
            ))}
          </View>
        ))}
      </StepLines>
      {warnings.map((warning) => (
        <View key={warning} style={[styles.row, { gap: constants.space.s, marginTop: constants.space.m }]}>
          <IconWarning style={styles.icon} />
          <Text style={[styles.note, styles.fill]}>{warning}</Text>
        </View>
      ))}
      <Text style={[styles.value, { textAlign: 'center', marginTop: constants.space.l }]}>
        If you are happy with the above settings, press Confirm to commit.
      </Text>
    </StepBody>
  );
}

/**
 * The title takes the free width, while a long value may shrink and wrap at the right instead of
 * pushing past the edge.
 */
function SummaryLine({ title, value }: { title: string; value: string }) {
  const { styles, constants } = useLife();
  const { m, s } = constants.space;
  return (
    <View style={[styles.row, { paddingHorizontal: m, paddingVertical: s / 2, gap: m }]}>
      <Text style={[styles.text, styles.fill]}>{title}</Text>
      <Text style={[styles.value, { flexShrink: 1, textAlign: 'right' }]}>{value}</Text>
    </View>
  );
}

/**
 * The failure has three states: undefined while the job runs, '' when it is done, and a text when
 * it has failed. That text is shown beneath the title.
 */
function JobLine({ title, failure }: Result) {
  const { styles, constants } = useLife();
  // The test for undefined has to come first, because '' is falsy too: without it a running job
  // and a finished one would look the same.
  const Mark = failure === undefined ? IconLoading : failure ? IconWarning : IconTick;
  // Puts the same three states into words for screen readers: a job "Zones" with the failure '' is
  // read as "Zones, done", and a failed one with its text.
  const state = failure === undefined ? 'running' : failure || 'done';
  return (
    <View accessible role="listitem" aria-label={`${title}, ${state}`}>
      <View style={[styles.row, { minHeight: constants.touch, paddingHorizontal: constants.space.m }]}>
        <Text style={[styles.strong, styles.fill]}>{title}</Text>
        <Mark style={[styles.icon, failure === '' && { color: constants.activeInkColor }]} />
      </View>
      {!!failure && <Text style={[styles.value, { paddingHorizontal: constants.space.l }]}>{failure}</Text>}
    </View>
  );
}

/**
 * Only draws the progress that the wizard holds; it starts no writing itself. While writing is
 * under way there is a waiting line and no button. Afterwards the way back to the summary appears
 * only if the wizard gives a page for it.
 */
export function CommitPage({ wizard: { results, isWriting, percent, label, back, goTo } }: ReadyProps) {
  const { constants } = useLife();
  // Compared with undefined so that 0 counts as progress: with an empty label and 0 percent,
  // people read "Starting … 0%".
  const share = percent === undefined ? '' : ` ${percent}%`;
  return (
    <StepBody
      picture={<StepIcon icon={<IconWorkforce />} />}
      title="Getting Your System Ready"
      text={isWriting ? 'This takes a few minutes. Stay on this page, near the hub.' : undefined}
      waitsFor={isWriting ? `${label || 'Starting'} …${share}` : undefined}
      next={!isWriting && back ? { title: 'Back to Summary', run: () => goTo(back) } : undefined}
    >
      <View role="list" style={{ marginTop: constants.space.m }}>
        {results.map((result) => (
          <JobLine key={result.title} {...result} />
        ))}
      </View>
    </StepBody>
  );
}

/**
 * The lines are also their own React keys, so none may be repeated within a list.
 */
const pairing = [
  '- Tap on MENU from the navigation bar',
  '- Select Devices from the menu',
  '- Tap on the ‘+’ icon on the top right of your screen',
  '- Select Airconditioning',
  '- Select Temperature Sensor and follow the on screen prompts',
];
const network = [
  `- Connect the ${brandName} Smart Hub to a network router`,
  `- Connect the ${brandName} Pellar Wall Controller to the WiFi network`,
];

/**
 * Tells what is left to do and leads either to the pairing of sensors or to the closing reminders.
 * Which of these it offers depends on the plan and on the device that the app runs on.
 */
export function DonePage({ wizard, ready: { plan, system } }: ReadyProps) {
  const { styles, constants } = useLife();
  // Decides three things together: the first reminder, whether the main button pairs or ends, and
  // whether there is a Skip.
  const hasSensors = sensorPlaces(plan, system).length > 0;
  // Serves Done as well as Skip, and gives lastWord no word on pairing, since none was done from
  // here. PairPage passes that as a third argument.
  const end = () => wizard.goTo(lastWord(plan, system));
  // The position gives the number in front of the title: without sensors, the network reminder
  // moves up and gets ➊. There are two such signs, so a third reminder would need another one in
  // that array.
  const reminders = [
    ...(hasSensors ? [['Don’t forget to pair the wireless temperature sensors.', pairing] as const] : []),
    ...(IsWallController ? [['When ready, connect to your local network.', network] as const] : []),
  ];
  return (
    <StepBody
      picture={<StepIcon icon={<IconThumb />} />}
      title="Congratulations"
      text={`Your system is now ready.${reminders.length > 0 ? ' Some additional steps are required to complete your installation' : ''}`}
      next={
        hasSensors
          ? { title: 'Pair Sensors', run: () => wizard.goTo('PairTempSensBatch') }
          : { title: 'Done', run: end }
      }
      others={hasSensors ? [{ title: 'Skip', run: end }] : []}
    >
      {reminders.map(([title, lines], place) => (
        <View key={title} style={{ gap: constants.space.xs, marginBottom: constants.space.l }}>
          <Text style={styles.strong}>{`${['➊', '➋'][place]}  ${title}`}</Text>
          {lines.map((line) => (
            <Text key={line} style={[styles.value, { marginLeft: constants.space.l }]}>
              {line}
            </Text>
          ))}
        </View>
      ))}
    </StepBody>
  );
}

/**
 * Passes on whether all sensors were paired, so that lastWord can choose the closing page by it.
 * People may press Done with some still unpaired; the result is then false.
 */
export const PairPage = ({ wizard, ready: { plan, system } }: ReadyProps) => (
  <SensorList plan={plan} system={system} onDone={(arePaired) => wizard.goTo(lastWord(plan, system, arePaired))} />
);
