/*
 * Turns the title of a component's page into a field for its name. RenameTitle settles which
 * settings line is written, and shows nothing if there is none; Field reads and saves that line.
 */
import type { Name, SettingsPage } from '../../control/settings';
import { useSettingsLine, useSettingsPage } from '../../control/useSettingsPage';
import { useLife } from '../../theme/LifeTheme';
import { validatorName15 } from '../../values/validators';
import { TapToName } from '../../widgets/TapToName';

const nameIn = (page: SettingsPage) => page.head.find((each) => each.kind === 'name');

interface Props {
  page: SettingsPage;
  /** By default what names the component. */
  line?: Name<unknown>;
}

/** Lies over the title of a component's page: a tap names the component anew, as its settings would. */
export function RenameTitle({ page, line = nameIn(page) }: Props) {
  return line && <Field line={line} page={page} />;
}

/**
 * Stands apart from RenameTitle so that its hooks run only with a line that exists.
 */
function Field({ line, page }: Required<Props>) {
  const { styles, constants } = useLife();
  const { value = '', set } = useSettingsLine(line, useSettingsPage(page));
  // The typed text goes through validatorName15 along with the present name. Only a result that
  // differs from the present name is written, so an equal one sends nothing.
  const save = (typed: string) => {
    const name = validatorName15(typed, value);
    if (name !== value) void set(name);
  };
  const field = { backgroundColor: constants.appBgColor, textAlign: 'center', height: constants.touch } as const;
  return (
    <TapToName
      label="Name"
      says={`Rename ${value}`}
      text={value}
      onDone={save}
      style={styles.fill}
      inputStyle={[styles.strong, field]}
    />
  );
}
