/** Pages with all zones of an AC system, for whoever sets it up. Each line keeps its own zone fresh. */
import { type ComponentType, type PropsWithChildren, useState } from 'react';
import { Text } from 'react-native';

import { brand } from '../../brand/brand';
import { areaText, isBypass } from '../../climate/zone';
import { recountConstantArea } from '../../climate/zoneSettings';
import { refusing, usePanel } from '../../control/panel';
import { type Control, useControl } from '../../data';
import { HelpLink } from '../../frames/form/HelpLink';
import { LineFrame, ValueText } from '../../frames/form/LineFrame';
import { ModalZoneAreaPicker } from '../../frames/form/wheelPickers';
import { PageScroll } from '../../frames/PageScroll';
import { acSystem, type Row, zone } from '../../protocol';
import { useOpenComponent } from '../../state/navigation';
import { useLife } from '../../theme/LifeTheme';
import { ListHeading } from '../../widgets/ListHeading';
import { RichSwitch } from '../../widgets/RichSwitch';

interface LineProps {
  control: Control;
}

/**
 * Binds one zone's control to whichever Line the page uses. Each Line therefore gets a row that
 * has been read, and needs no waiting state for a first reading.
 */
function ZoneLine({ address, Line }: { address: Row; Line: ComponentType<LineProps> }) {
  const control = useControl(address);
  const { refusal } = usePanel();
  if (control.isRead) return <Line control={refusing(control, refusal)} />;
  // The name isn't known yet, so the title comes from the address, whose index counts from 0: '0'
  // becomes "Zone 1".
  return (
    <LineFrame title={`Zone ${Number(address[2]) + 1}`}>
      <ValueText text="" waits />
    </LineFrame>
  );
}

interface PageProps {
  title: string;
  Line: ComponentType<LineProps>;
  /** The title of the link to the maker's help. */
  help?: string;
}

/**
 * The frame that the pages share. Children come above the heading and scroll with the list, while
 * the help link is outside the scroll and stays in view.
 */
function ZoneList({ title, Line, help, children }: PropsWithChildren<PageProps>) {
  const { styles, constants } = useLife();
  // A missing count is taken as 0, which gives no lines but a sentence. With 3, the addresses have
  // the indexes '0', '1' and '2', along with the system's uid and proto.
  const { uid, proto, NoOfZones = 0 } = acSystem.read(usePanel().reported);
  return (
    <>
      <PageScroll>
        {children}
        <ListHeading title={title} />
        {Array.from({ length: NoOfZones }, (_, idx) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a zone is its index
          <ZoneLine key={idx} address={[uid, zone.group, String(idx), proto]} Line={Line} />
        ))}
        {NoOfZones === 0 && (
          <Text style={[styles.value, { padding: constants.space.m }]}>This system has no zones.</Text>
        )}
      </PageScroll>
      {help && <HelpLink title={help} topic="options" />}
    </>
  );
}

function PortLine({ control: { row, waitsFor, change } }: LineProps) {
  const { name, DamperSkip } = zone.read(row);
  return (
    <LineFrame title={name}>
      <RichSwitch
        label={name}
        value={DamperSkip}
        loading={waitsFor(zone.at.DamperSkip)}
        onChange={(undo) => {
          undo(); // it shows what the zone says
          // Sends the opposite of what the zone's row says, not the position of the switch: if
          // DamperSkip is true, the command carries false. The switch moves once the row has
          // changed.
          change(zone.command('setDamperSkip', row, !DamperSkip));
        }}
      />
    </LineFrame>
  );
}

export const SkipZonePortsPage = () => (
  <ZoneList title="Set Skip Zone Ports" Line={PortLine} help={`How ${brand.brandName} skip zone ports work...`} />
);

/**
 * A fault outweighs any position, and also makes the line warn.
 */
function DamperLine({ control: { row } }: LineProps) {
  const open = useOpenComponent();
  const { name, damperFault, damperPosition } = zone.read(row);
  // Only a missing position is left out, so a closed damper at 0 reads "OK (0%)".
  const found = damperPosition === undefined ? 'OK' : `OK (${damperPosition}%)`;
  const text = damperFault ? 'Not detected' : found;
  return (
    <LineFrame title={name} says={text} warns={damperFault} onPress={() => open(row, true)}>
      <ValueText text={text} />
    </LineFrame>
  );
}

export const DamperStatusPage = () => (
  <ZoneList title="Zone Damper Status" Line={DamperLine} help="What does zone damper status mean..." />
);

interface AreaProps {
  title: string;
  /** What is set, over the wheel. */
  subtitle?: string;
  area?: number;
  waits: boolean;
  warns?: boolean;
  /**
   * Replaces the text made from the area, for a line that shouldn't show a number.
   */
  text?: string;
  onSet: (area: number) => void;
}

function AreaLine({ title, subtitle = 'Zone Area', area = 0, waits, warns, text = areaText(area), onSet }: AreaProps) {
  const [isOpen, setOpen] = useState(false);
  // Serves as the picker's key: a new number makes React build the picker anew and forget where
  // the wheel stood last time.
  const [openings, setOpenings] = useState(0);
  // Only opening raises the count. If closing did so too, the picker would be replaced while it
  // goes away.
  const open = () => {
    setOpenings(openings + 1);
    setOpen(true);
  };
  return (
    <>
      <LineFrame title={title} says={text} warns={warns} onPress={open}>
        <ValueText text={text} waits={waits} />
      </LineFrame>
      <ModalZoneAreaPicker
        key={openings} // each time it begins with what is set
        title={title}
        subtitle={subtitle}
        setting={area}
        onSet={onSet}
        visible={isOpen}
        setVisible={setOpen}
      />
    </>
  );
}

/** The area that the constant zones cover together. */
function CoveredAreaLine({ title, text }: Pick<AreaProps, 'title' | 'text'>) {
  // This area belongs to the AC system, so it's read and sent through the panel and not through a
  // zone's control. Both the bypass line and the Advanced Constant line use it, and so change the
  // same value.
  const { row, waitsFor, change } = usePanel();
  return (
    <AreaLine
      title={title}
      subtitle="Covered Area"
      text={text}
      area={acSystem.read(row).CnstCtrlArea}
      waits={waitsFor(acSystem.at.CnstCtrlArea)}
      onSet={(area) => change(acSystem.command('setCnstCtrlArea', row, area))}
    />
  );
}

/**
 * Sends the area of one zone, except for the bypass, whose line sets the system's covered area
 * instead and shows "-".
 */
function ZoneAreaLine({ control: { row, waitsFor, change } }: LineProps) {
  // A missing area becomes 0, and an area of 0 makes the line warn that it still has to be set.
  const { uid, name, ZoneType, Area = 0 } = zone.read(row);
  const isConstant = ZoneType === 'const';
  // The bypass has no area of its own.
  if (isBypass(row)) return <CoveredAreaLine title={`${name} (B)`} text="-" />;
  return (
    <AreaLine
      title={isConstant ? `${name} (C)` : name}
      area={Area}
      warns={Area === 0}
      waits={waitsFor(zone.at.Area)}
      onSet={(area) =>
        change(zone.command('setZoneArea', row, area), {
          // The recount gets only the uid, not the new area, so it's passed as onDone instead of
          // being started beside the command. Zones that aren't constant don't affect the total
          // and skip it. Nothing here waits for its result.
          onDone: () => isConstant && void recountConstantArea(uid),
        })
      }
    />
  );
}

export function ZoneAreasPage() {
  const { cnstCtrlAreaEn, CnstCtrlArea } = acSystem.read(usePanel().row);
  // The extra line needs the feature switched on and an area that is known. The check is against
  // undefined, so a covered area of 0 still gets its line and can be set.
  return (
    <ZoneList title="Set Zone Areas" Line={ZoneAreaLine}>
      {cnstCtrlAreaEn && CnstCtrlArea !== undefined && (
        <>
          <ListHeading title="Advanced Constant" />
          <CoveredAreaLine title="Covered Area" />
        </>
      )}
    </ZoneList>
  );
}
