/** The wizard's pages for one zone, and for one fan-coil unit. */
import { useState } from 'react';
import { View } from 'react-native';

import { unitSwing, zoneTypes } from '../../../climate/choices';
import { areaText } from '../../../climate/zone';
import { useFirmware } from '../../../devices/firmware';
import { FormName } from '../../../frames/form/FormName';
import { LineFrame, ValueText } from '../../../frames/form/LineFrame';
import { ModalZoneAreaPad } from '../../../frames/form/ModalZoneAreaPad';
import { StepBody, StepLines } from '../../../frames/form/StepBody';
import { StepIcon } from '../../../frames/form/StepIcon';
import {
  ModalACCtrlSensorSetting,
  ModalFCUSwingTypeSetting,
  ModalZoneTypeSetting,
} from '../../../frames/form/wheelPickers';
import { IconZoneMode } from '../../../icons/life';
import { placeIn } from '../../../installer/wizard/pages';
import { BYPASS, isConstant, LONGEST_NAME, unitsOf, unreadZone, zonesOf } from '../../../installer/wizard/plan';
import { sensorWords } from '../../../installer/wizard/summary';
import { acSystem } from '../../../protocol';
import { validatorInputName15 } from '../../../values/validators';
import { ROOM_NAMES } from '../../../widgets/choices';
import type { ReadyProps } from './props';
import { WheelLine } from './WheelLine';

/**
 * The pad gets 1 to 250 as its range, which leaves 0 to mean that no area has been given.
 */
const LARGEST_AREA = 250;

/** The firmware decides what zones can be. */
const useBoards = ({ system }: ReadyProps['ready']) => ({
  cpuType: acSystem.read(system.row).cpuType,
  firmware: useFirmware(system.row),
});

/**
 * Without isconst it draws the ordinary zone picture, which the page of a fan-coil unit uses as
 * well.
 */
const ZoneIcon = ({ isconst = false }) => <StepIcon icon={<IconZoneMode status="Open" isconst={isconst} />} />;

/**
 * Keeps no draft of the zone: each change goes to wizard.setZone, and the page draws what the plan
 * then says. Its own state covers just the open pad and the warning about a missing area.
 */
export function ZonePage({ wizard, ready, steps, page }: ReadyProps) {
  const index = placeIn(page);
  // The index counts from 0 and the title from 1, so index 2 is "Zone 3". If the list has no zone
  // there, an unread one takes its place and the page can still be drawn.
  const zone = zonesOf(ready.plan, ready.system)[index] ?? unreadZone(index);
  const boards = useBoards(ready);
  const [isTyping, setTyping] = useState(false);
  // With an area of 0, the first press on the next button sets this and marks the line, and the
  // second goes on. Nothing on this page sets it back, so one warning is enough.
  const [isWarned, setWarned] = useState(false);
  const set = (changes: Partial<typeof zone>) => wizard.setZone(index, changes);

  // The name of an unread zone means that none was chosen. The field shows it as empty, with the
  // placeholder, and an emptied field writes it back, so the plan is never given an empty name
  // from here.
  const { name: given } = unreadZone(index);
  const isBypass = zone.type === BYPASS;
  const areaTitle = isBypass ? 'Covered Area' : 'Area';
  // The pad then gets undefined instead of 0, so that no area appears as selected.
  const lacksArea = zone.area === 0;
  return (
    <StepBody
      {...steps}
      picture={<ZoneIcon isconst={isConstant(zone)} />}
      title={`Zone ${index + 1}`}
      // An area can be left out, but not by mistake.
      next={{ ...steps.next, run: () => (lacksArea && !isWarned ? setWarned(true) : wizard.goOn()) }}
    >
      <StepLines>
        <FormName
          value={zone.name === given ? '' : zone.name}
          tidy={validatorInputName15}
          onChange={(name) => set({ name: name || given })}
          placeholder="e.g. Living"
          maxLength={LONGEST_NAME}
          suggestions={ROOM_NAMES}
        />
        <WheelLine
          card={(card) => <ModalZoneTypeSetting {...card} {...boards} />}
          title="Type"
          says={zoneTypes[zone.type]?.label ?? ''}
          setting={zone.type}
          onSet={(type) => set({ type })}
        />
        <LineFrame
          title={areaTitle}
          says={areaText(zone.area)}
          warns={lacksArea && isWarned}
          onPress={() => setTyping(true)}
        >
          <ValueText text={areaText(zone.area)} />
        </LineFrame>
      </StepLines>
      <ModalZoneAreaPad
        title={areaTitle}
        subtitle={zone.name}
        visible={isTyping}
        setVisible={setTyping}
        min={1}
        max={LARGEST_AREA}
        selectedArea={zone.area || undefined}
        setSelectedArea={(area) => set({ area })}
      />
    </StepBody>
  );
}

/**
 * Like the zone page it writes each change straight to the wizard, but addresses the unit by its
 * idx and not by its place in the list. A swing that is undefined, or has no option of its own,
 * reads "Unknown".
 */
export function UnitPage({ wizard, ready: { plan, system }, steps, page }: ReadyProps) {
  const unit = unitsOf(plan, system)[placeIn(page)];
  // There is no substitute for a missing unit as there is for a zone: a place beyond the list
  // gives an empty view, and the code below can rely on a unit.
  if (!unit) return <View />;
  // The idx is a text that counts from 0: "2" gives "FCU 3". An empty one is caught first, as
  // Number('') is 0 and would pass for "FCU 1".
  const title = `FCU ${unit.idx === '' ? '?' : Number(unit.idx) + 1}`;
  // Shorter IDs are filled up with zeros to nine characters, so "12345" shows as "000012345";
  // longer ones stay whole.
  return (
    <StepBody {...steps} picture={<ZoneIcon />} title={title} text={`ID: ${unit.hostId.padStart(9, '0')}`}>
      <StepLines>
        <FormName
          value={unit.name}
          tidy={validatorInputName15}
          onChange={(name) => wizard.setUnit(unit.idx, { name })}
          placeholder="e.g. Living"
          maxLength={LONGEST_NAME}
          suggestions={ROOM_NAMES}
        />
        <WheelLine
          card={(card) => <ModalACCtrlSensorSetting {...card} controls="fanCoil" />}
          title="Controlling Sensor"
          says={sensorWords(unit)}
          setting={unit.sensor}
          onSet={(sensor) => wizard.setUnit(unit.idx, { sensor })}
        />
        <WheelLine
          card={(card) => <ModalFCUSwingTypeSetting {...card} />}
          title="Swing Type"
          subtitle={title}
          says={unit.swing === undefined ? 'Unknown' : (unitSwing.options[unit.swing]?.label ?? 'Unknown')}
          setting={unit.swing}
          onSet={(swing) => wizard.setUnit(unit.idx, { swing })}
        />
      </StepLines>
    </StepBody>
  );
}
