/*
 * Shows the checks of a diagnosis as they finish, one cell each, with the running one last.
 * `useDiagnosis` holds the results; this page derives from their number which steps to show, when
 * to ask for a hub and how to close. At the end it may offer to link a hub, say that all is well,
 * or start again.
 */
import { useRef } from 'react';
import { type ScrollView, Text, View } from 'react-native';

import { cloudLink } from '../../../account/diagnosis/cloudSteps';
import { awaitsChoice, hubsIn, steps } from '../../../account/diagnosis/diagnose';
import { hasAircon, modulesOf } from '../../../account/diagnosis/hubModules';
import type { Hub, Result } from '../../../account/diagnosis/step';
import { useDiagnosis } from '../../../account/diagnosis/useDiagnosis';
import { brand } from '../../../brand/brand';
import { refresh } from '../../../data';
import { LineFrame, ValueText } from '../../../frames/form/LineFrame';
import { PageScroll } from '../../../frames/PageScroll';
import { ScreenFrame } from '../../../frames/ScreenFrame';
import { useApp } from '../../../state/app';
import { useLifeNavigation } from '../../../state/navigation';
import { useLife } from '../../../theme/LifeTheme';
import { ListHeading } from '../../../widgets/ListHeading';
import { PageButton } from '../../../widgets/Touch';
import { GeneralCellDiagnosis } from './GeneralCellDiagnosis';

/**
 * A step without a result is no trouble yet; any result other than 'passed' is.
 */
const hasTrouble = (result?: Result) => !!result && result[0] !== 'passed';

const searchAgain = () => void refresh(['AllLocal']);

/** Why the home can't be reached, check by check. */
export function DiagnosisPage() {
  const { styles, constants } = useLife();
  const { diagnosis, isOver, choose, again } = useDiagnosis();
  // Once hubs are found nearby, the refresh action is withdrawn from the frame; until then it
  // searches the local network again.
  const isFound = useApp((app) => app.nearby === 'hubs');
  const isSignedIn = useApp((app) => !!app.signedIn);
  const { push } = useLifeNavigation();
  const scroll = useRef<ScrollView>(null);
  // The number of results at the last scroll, kept in a ref because changing it needs no render.
  const followed = useRef(0);
  const { results, hub } = diagnosis;
  const asks = awaitsChoice(diagnosis);
  // During a run, 3 results give 4 cells, the fourth being the step in progress. When the run is
  // over or waits for a choice, no step is in progress and only the 3 are shown.
  const shown = steps.slice(0, results.length + (isOver || asks ? 0 : 1));
  // True when the run ended with the cloud link check as its last result: were that step at index
  // 3, there would be exactly 4 results.
  const isUnlinked = isOver && results.length === steps.indexOf(cloudLink) + 1;
  const isFine = isOver && !results.some(hasTrouble);

  /** What comes next stays in sight, and what people unfold stays where it is. */
  const follow = () => {
    // Going from 2 results to 3 scrolls once; unfolding a cell changes the height but leaves the
    // count at 3, so nothing moves.
    if (followed.current !== results.length) scroll.current?.scrollToEnd();
    followed.current = results.length;
  };

  return (
    <ScreenFrame title="Diagnosis" navi={{ onRefresh: isFound ? undefined : searchAgain }}>
      <PageScroll ref={scroll} onContentSizeChange={follow}>
        {shown.map(({ title, takesLong, tellsMore }, index) => (
          <View key={title} role={hasTrouble(results[index]) ? 'alert' : undefined}>
            {index === 2 && hub && <FoundHub hub={hub} />}
            <GeneralCellDiagnosis
              title={title}
              result={results[index]}
              meanwhile={takesLong}
              defaultShowResult={tellsMore}
            />
          </View>
        ))}
        {asks && (
          <>
            <ListHeading title={`Select the ${brand.brandName} Hub to diagnoses`} />
            {hubsIn(diagnosis).map((each) => (
              <LineFrame key={each.uid} title={each.name || each.uid} says={each.uid} onPress={() => choose(each)}>
                <ValueText text={each.name && each.uid} />
              </LineFrame>
            ))}
          </>
        )}
        {isUnlinked && isSignedIn && (
          <LineFrame title="Link a Hub" onPress={() => push('LifeRegister', { entrypage: 'HubInstall' })} />
        )}
        {isFine && (
          <Text role="status" style={[styles.value, { padding: constants.space.m }]}>
            All is well: your hub answers at home and through the cloud.
          </Text>
        )}
      </PageScroll>
      {isOver && <PageButton title="Check Again" onPress={again} />}
    </ScreenFrame>
  );
}

/** The hub that is looked into, and what it carries. */
function FoundHub({ hub }: { hub: Hub }) {
  // Drawn above the third step, as soon as a hub is known. The result is always 'passed', with one
  // module to a line; a hub without an aircon is marked as a notice instead of a failure.
  return (
    <GeneralCellDiagnosis
      title={hub.name ? `${hub.name} (${hub.uid})` : hub.uid}
      result={['passed', modulesOf(hub).join('\n')]}
      isNotice={!hasAircon(hub)}
      defaultShowResult
    />
  );
}
