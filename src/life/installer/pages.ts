/** The pages for new devices and systems: browsers fetch them together when the first of them is opened. */

export { NuScreenAdd } from '../screens/installer/NuScreenAdd';
export { NuScreenAdds } from '../screens/installer/NuScreenAdds';
export { NuScreenBatchPairs } from '../screens/installer/NuScreenBatchPairs';
export { NuScreenSetupWizard } from '../screens/installer/NuScreenSetupWizard';
