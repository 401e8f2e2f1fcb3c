import { useRoute } from '@react-navigation/native';
import { Text, View } from 'react-native';

import { useLeaveGuard } from '../../control/useLeaveGuard';
import { FormName } from '../../frames/form/FormName';
import { FormPage, FormSection } from '../../frames/form/FormPage';
import { FormPhoto } from '../../frames/form/FormPhoto';
import { IsWallController } from '../../platform/device';
import { useSiteEditor } from '../../sites/useSiteEditor';
import { setSelectedSiteId } from '../../state/events';
import { goHome, type LifeRoutes } from '../../state/navigation';
import { useLife } from '../../theme/LifeTheme';
import { validatorName30Ease } from '../../values/validators';
import { HeaderImage } from '../../widgets/HeaderImage';
import { OrderBtns } from '../../widgets/OrderBtns';
import { RichSwitch } from '../../widgets/RichSwitch';

const names = ['Home', 'Holiday House', 'Office', 'Parents'];

/** Makes a location, or changes one. */
export function NuScreenSite() {
  const { styles } = useLife();
  const { siteid } = (useRoute().params as LifeRoutes['LifeSite']) ?? {};
  const isNew = siteid === undefined;
  const editor = useSiteEditor(siteid);
  const { draft, isChanged, change } = editor;
  const leave = useLeaveGuard(isChanged);
  return (
    <FormPage
      title={isNew ? 'Create Location' : 'Location Setting'}
      save={{
        title: 'Save Location',
        isOffered: isChanged && editor.isLoaded && draft.systems.length > 0,
        isSaving: editor.isSaving,
        async run() {
          const stored = await editor.save();
          if (!stored) return;
          // Whoever has gone on by now keeps the location that they see; so does who has only changed another one.
          leave(() => {
            if (isNew) setSelectedSiteId(stored);
            goHome();
          });
        },
      }}
    >
      <FormPhoto picked={draft.photo} onPick={(photo) => change({ photo })}>
        <HeaderImage b64={isNew ? '' : 'l'} siteid={siteid} style={styles.main_richheader_image} />
      </FormPhoto>
      <FormName
        value={draft.name}
        tidy={validatorName30Ease}
        onChange={(name) => change({ name })}
        placeholder="Input A Location Name"
        maxLength={30}
        suggestions={names}
      />
      <FormSection title="Select Systems">
        {editor.usable.map(({ uid, name }) => (
          <SystemLine key={uid} uid={uid} name={name || uid} editor={editor} />
        ))}
      </FormSection>
    </FormPage>
  );
}

interface LineProps {
  uid: string;
  name: string;
  editor: ReturnType<typeof useSiteEditor>;
}

/** A system that the location can hold, and its place among the others. */
function SystemLine({ uid, name, editor: { draft, toggle, move } }: LineProps) {
  const { styles, constants } = useLife();
  const { systems } = draft;
  const index = systems.indexOf(uid);
  const place = index === 0 ? 'top' : index === systems.length - 1 ? 'bottom' : 'mid';
  return (
    <View style={[styles.listRow, { gap: constants.space.m }]}>
      <View style={styles.fill}>
        <Text numberOfLines={2} style={styles.strong}>
          {name}
        </Text>
        {name !== uid && <Text style={styles.note}>{uid}</Text>}
      </View>
      {systems.length > 1 && index >= 0 && (
        <OrderBtns label={name} showidx={index + 1} currentidx={index} topbottom={place} onMove={move} />
      )}
      {!IsWallController && <RichSwitch label={name} value={index >= 0} onChange={() => toggle(uid)} />}
    </View>
  );
}
