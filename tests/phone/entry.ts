/** What phones run, with each file of the app at hand for tests: it runs when it is first asked for, as in the app. */
import '../../index';

declare const require: { context(folder: string, deep: boolean, names: RegExp): (path: string) => unknown };

Object.assign(globalThis, { loadFile: require.context('../../src', true, /^(?!.*\.web\.).*\.tsx?$/) });
