import { useRoute } from '@react-navigation/native';
import { useState } from 'react';

import { useControl } from '../../data';
import type { Row } from '../../native';
import { ControlPanelUnknown } from '../../panels/ControlPanelUnknown';
import { PanelHost } from '../../panels/PanelHost';
import type { HeaderParts } from '../../panels/panel';
import { type LifeRoutes, useLifeNavigation } from '../../state/navigation';
import { ScreenFrame } from '../ScreenFrame';
import { panels } from './panels';
import { subtitleOf, titleOf } from './titles';

/** One component, full screen: its control panel under a header with its name. */
export function NuScreenComponent() {
  const { args = [], draft } = useRoute().params as LifeRoutes['LifeComponent'];
  return <Component key={args.slice(0, 3).join()} args={args} draft={draft} />;
}

function Component({ args, draft }: { args: Row; draft?: string }) {
  const { push, goBack } = useLifeNavigation();
  const [header, setHeader] = useState<HeaderParts>({});
  const { reported, loading } = useControl(args, { polls: false });
  const kind = panels[reported[6] ?? ''];
  const Panel = kind?.panel ?? ControlPanelUnknown;
  const settings: HeaderParts =
    kind && !kind.noSettings
      ? { righticon: 'settings', rightfn: () => push('LifeSetting', { args: reported.slice(0, 8) }) }
      : {};
  const right = { ...settings, ...header };

  return (
    <ScreenFrame
      title={titleOf(reported)}
      subtitle={subtitleOf(reported)}
      lefticon="back"
      leftfn={header.leftfn ?? goBack}
      righticon={draft ? '' : loading ? 'loading' : right.righticon}
      rightfn={right.rightfn}
    >
      <PanelHost args={args} draft={draft} kind={kind} setHeader={setHeader}>
        <Panel />
      </PanelHost>
    </ScreenFrame>
  );
}
