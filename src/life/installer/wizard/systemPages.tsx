/** The wizard's pages for the system as a whole. */
import { useState } from 'react';
import { Text, View } from 'react-native';

import { brand } from '../../../brand/brand';
import { FormName } from '../../../frames/form/FormName';
import { LineFrame } from '../../../frames/form/LineFrame';
import { StepBody, StepLines } from '../../../frames/form/StepBody';
import { StepIcon } from '../../../frames/form/StepIcon';
import {
  ModalACCtrlSensorSetting,
  ModalACUnitBrandSetting,
  ModalConstantControlTypeSetting,
  ModalNoOfZonesPicker,
  ModalUnitCapacityPicker,
} from '../../../frames/form/wheelPickers';
import { IconAircon, IconOutdoorUnit, IconTag, IconTick, IconWarning } from '../../../icons/life';
import { isVrf, LONGEST_NAME, planned, unitsOf, zonesOf } from '../../../installer/wizard/plan';
import { brandName, moduleOf, silentPart, wordsFor } from '../../../installer/wizard/summary';
import { acSystem } from '../../../protocol';
import { useLife } from '../../../theme/LifeTheme';
import { validatorInputName15 } from '../../../values/validators';
import { RichSwitch } from '../../../widgets/RichSwitch';
import type { ReadyProps } from './props';
import { WheelLine } from './WheelLine';

export function StartPage({ wizard, ready: { plan, system }, steps }: ReadyProps) {
  const { styles, constants } = useLife();
  const isSilent = acSystem.read(system.row).CpuComm === '0';
  const name = planned('name', plan, system) ?? '';
  return (
    <StepBody
      {...steps}
      picture={<StepIcon icon={<IconTag />} />}
      title="Air Conditioning Name"
      text="Enter a name for your air conditioning system."
      next={{ title: 'Next', run: wizard.goOn, isOff: name.trim() === '' }}
      others={isSilent ? [{ title: 'Refresh', run: wizard.read, isBusy: wizard.isReading }] : []}
    >
      {isSilent && (
        <Text role="alert" style={[styles.strong, { color: constants.dangerColor, textAlign: 'center' }]}>
          ⚠️ AC No Comms
        </Text>
      )}
      <StepLines>
        <FormName
          value={name}
          tidy={validatorInputName15}
          onChange={(typed) => wizard.want({ name: typed })}
          placeholder={`e.g. ${brand.brandName}`}
          maxLength={LONGEST_NAME}
        />
      </StepLines>
    </StepBody>
  );
}

export function BrandPage({ wizard, ready: { plan, system }, steps }: ReadyProps) {
  const { styles, constants } = useLife();
  const [isChoosing, setChoosing] = useState(false);
  const chosen = plan.wanted.brand ?? system.now.brand;
  const name = brandName(plan, system);
  const intro = wizard.isBrandKnown
    ? 'This AC unit brand is set to:'
    : chosen
      ? 'This AC unit brand is manually set to:'
      : `${brand.brandName} detects this AC unit brand as:`;
  return (
    <StepBody
      {...steps}
      picture={<StepIcon icon={<IconOutdoorUnit />} />}
      title="Air Conditioning Brand"
      text={intro}
      next={{ title: wizard.isBrandKnown ? 'Next' : 'Yes, Next', run: wizard.goOn }}
      others={[{ title: wizard.isBrandKnown ? 'Change' : 'No, Change', run: () => setChoosing(true) }]}
    >
      <View style={[styles.row, styles.centred, { gap: constants.space.s }]}>
        <Text style={styles.title}>{name}</Text>
        {name === 'Unknown' && <IconWarning style={styles.icon} />}
      </View>
      {!wizard.isBrandKnown && (
        <Text style={[styles.value, { textAlign: 'center', marginTop: constants.space.l }]}>Is that correct?</Text>
      )}
      <ModalACUnitBrandSetting
        title="AC Unit Brand"
        visible={isChoosing}
        setVisible={setChoosing}
        setting={chosen}
        onSet={(setting) => wizard.want({ brand: setting })}
      />
    </StepBody>
  );
}

export function UnitsPage({ wizard, ready: { plan, system }, steps }: ReadyProps) {
  const { styles, constants } = useLife();
  const units = unitsOf(plan, system);
  const found = units.filter(({ idx, hostId }) => idx !== '' && hostId !== '').length;
  const count = units.length;
  const text =
    found === count
      ? `We detect this is a VRF system with ${count} FCUs.`
      : `You configure this is a VRF system, but we can't find ${found > 0 ? 'some of FCUs' : 'any FCU'}.`;
  return (
    <StepBody
      {...steps}
      picture={<StepIcon icon={<IconOutdoorUnit />} />}
      title="VRF System"
      text={text}
      others={[{ title: 'Refresh', run: wizard.read, isBusy: wizard.isReading }]}
      isReadFirst
    >
      <StepLines>
        {units.map((unit) => {
          const silent = silentPart(unit);
          const color = unit.idx === '' ? constants.dangerColor : constants.warnColor;
          return (
            <View key={`${unit.idx} ${unit.hostId}`} style={styles.tallRow}>
              <View style={styles.fill}>
                <Text style={styles.strong}>{unit.name || 'Not Found'}</Text>
                <Text style={styles.note}>{moduleOf(unit, system)}</Text>
              </View>
              {silent && <Text style={[styles.note, { textAlign: 'right' }]}>{silent}</Text>}
              {silent ? <IconWarning style={[styles.icon, { color }]} /> : <IconTick style={styles.icon} />}
            </View>
          );
        })}
      </StepLines>
      <Text style={[styles.note, { marginTop: constants.space.m }]}>
        If zoning isn't needed, set number of zones to 0.
      </Text>
    </StepBody>
  );
}

export function ClimatePage({ wizard: { want }, ready: { plan, system }, steps }: ReadyProps) {
  const { unitBrand, cpuType } = acSystem.read(system.row);
  const hasZones = zonesOf(plan, system).length > 0;
  const says = (key: 'sensor' | 'zones' | 'constants' | 'capacity') => ({
    says: wordsFor(key, plan, system),
    setting: planned(key, plan, system),
    onSet: (value: number) => want({ [key]: value }),
  });
  const fanAuto = planned('fanAuto', plan, system) === 1;
  return (
    <StepBody
      {...steps}
      picture={<StepIcon icon={<IconAircon />} />}
      title="Climate Settings"
      text={
        isVrf(plan, system)
          ? 'What the first unit goes by, and the zones behind it.'
          : 'What the AC unit goes by, and its zones.'
      }
    >
      <StepLines>
        <WheelLine
          card={(card) => <ModalACCtrlSensorSetting {...card} controls={unitBrand === 'Brivis' ? 'brivis' : 'unit'} />}
          title="Controlling Sensor"
          {...says('sensor')}
        />
        <WheelLine
          card={(card) => <ModalNoOfZonesPicker {...card} cpuType={cpuType || '0'} />}
          title="Number of Zones"
          {...says('zones')}
        />
        {hasZones && (
          <WheelLine
            card={(card) => <ModalConstantControlTypeSetting {...card} />}
            title="Constant Control"
            {...says('constants')}
          />
        )}
        <WheelLine card={(card) => <ModalUnitCapacityPicker {...card} />} title="Unit Capacity" {...says('capacity')} />
        <LineFrame title="Fan Auto">
          <RichSwitch
            label="Fan Auto"
            value={fanAuto}
            reset={plan}
            onChange={() => want({ fanAuto: fanAuto ? 0 : 1 })}
          />
        </LineFrame>
      </StepLines>
    </StepBody>
  );
}
