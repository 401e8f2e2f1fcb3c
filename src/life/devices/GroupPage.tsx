/*
 * Shows which devices and channels share a group with the panel's device, and lets others join or
 * leave. The group number selects the members to read, and the devices in no group are read as a
 * second list to choose from. After a change both lists are read again, with a delay that gives
 * the hub time to note it. The page serves all device and power channel types through groupPages.
 */
import { useState } from 'react';
import { Text } from 'react-native';

import { tell } from '../../control/infoMessage';
import { usePanel } from '../../control/panel';
import { componentKey, useRows, useTimeout } from '../../data';
import { groupMember } from '../../devices/choices';
import { freeGroup, groupOf, isMember, joinGroup, mayJoin, NO_GROUP, sortGroupDevs } from '../../devices/groups';
import { FormSection } from '../../frames/form/FormPage';
import { PageScroll } from '../../frames/PageScroll';
import { MemberLine } from '../../looks/MemberLine';
import { device, powerChannel, type Row } from '../../protocol';
import { openSelection, useOpenComponent } from '../../state/navigation';
import { useLife } from '../../theme/LifeTheme';
import { PageButton } from '../../widgets/Touch';

/** A hub has noted a new group by then. */
const NOTED = 1500;

const CIRCUITS = 3;
function placeOf(row: Row): string {
  // The index counts from 0. For a power channel, 4 becomes "Device 2 / Channel 2", as 4 / 3
  // rounds down to 1 and leaves 1, and both are raised by one. For others, 4 becomes "L5" or "S5".
  const idx = Number(row[2]);
  if (row[1] === powerChannel.group)
    return `Device ${Math.floor(idx / CIRCUITS) + 1} / Channel ${(idx % CIRCUITS) + 1}`;
  return `${row[1] === device.group ? 'L' : 'S'}${idx + 1}`;
}

/** What is switched together with a device. Others join, and leave when they are drawn to the left. */
function GroupPage() {
  const { styles, constants } = useLife();
  const { reported: row } = usePanel();
  const open = useOpenComponent();
  const later = useTimeout();
  const [given, setGiven] = useState<number>();
  const [leaving, setLeaving] = useState<string>();
  const [joins, setJoins] = useState(false);
  const [uid = '', sub = ''] = row;
  // A number set on this page wins over the reported row, so the page shows the new group without
  // waiting for the hub's report.
  const no = given ?? groupOf(row);
  const listOf = (number: number) => ['GroupDevs', uid, sub as '4' | '15', String(number)] as const;
  const { rows: members = [], isRead: isLoaded, read: readMembers } = useRows(no === NO_GROUP ? [] : listOf(no));
  const { rows: free, read: readFree } = useRows(listOf(NO_GROUP));

  // The marks for joining and leaving are cleared only once the free devices have been read again,
  // so the page goes on showing the change as under way until then.
  const readAgain = () =>
    later('read', NOTED, () => {
      void readMembers();
      void readFree().then(() => {
        setLeaving(undefined);
        setJoins(false);
      });
    });

  // A device in no group needs a number first, and has to join that group itself before the other
  // one does. If either fails, the page stops waiting and the other device isn't touched. A device
  // that already has a group skips both steps.
  const add = async (other: Row) => {
    setJoins(true);
    const number = no === NO_GROUP ? await freeGroup(row, tell) : no;
    if (number === undefined) return setJoins(false);
    const isMade = no !== NO_GROUP || (await joinGroup(row, number));
    if (!isMade) return setJoins(false);
    await joinGroup(other, number);
    setGiven(number);
    readAgain();
  };
  // While one member leaves, no line offers removal, so only one leaves at a time. If the hub
  // refuses, the mark is cleared at once. If the panel's own device leaves, the page switches to
  // showing no group.
  const remove = async (member: Row) => {
    setLeaving(componentKey(member));
    if (!(await joinGroup(member, NO_GROUP))) return setLeaving(undefined);
    if (componentKey(member) === componentKey(row)) setGiven(NO_GROUP);
    readAgain();
  };
  const choose = () =>
    openSelection({
      title: 'Add to Group',
      choice: groupMember((free ?? []).filter((each) => mayJoin(each) && componentKey(each) !== componentKey(row))),
      // The device itself is left out, as it is among the free ones while it has no group.
      onChoose: (other) => void add(other),
    });

  const sections = no === NO_GROUP ? [] : sortGroupDevs(members);
  // The note about having no group is held back during a join, and until the members of a known
  // group have been read; otherwise it would show briefly for a group that does have members.
  return (
    <PageScroll>
      {!joins && (no === NO_GROUP || (isLoaded && sections.length === 0)) && (
        <Text style={[styles.value, { padding: constants.space.l, textAlign: 'center' }]}>
          It's in no group. Devices of a group are switched together by a wall switch.
        </Text>
      )}
      {sections.map(({ title, rows }) => (
        <FormSection key={title} title={title}>
          {rows.map((member) => (
            <MemberLine
              key={componentKey(member)}
              row={member}
              says={leaving === componentKey(member) ? 'Leaving the group …' : placeOf(member)}
              onOpen={() => open(member, true)}
              onRemove={isMember(member) && !leaving ? () => void remove(member) : undefined}
            />
          ))}
        </FormSection>
      ))}
      {mayJoin(row) && <PageButton title="Add to Group" loading={joins || !free} onPress={choose} />}
    </PageScroll>
  );
}

/**
 * Each type is mapped to a function that returns the page component, not to the component itself.
 */
const types = [...device.types, ...powerChannel.types];
export const groupPages = Object.fromEntries(types.map((type) => [type, () => GroupPage]));
