/**
 * Browsers compile each file by itself, several at once, and run nothing of them before: what the app begins with comes
 * in two files of one size, and the home is there sooner. `build` is what Expo's serializer gives for browsers.
 */
module.exports = function sideBySide(build) {
  const entry = build.artifacts?.find(({ type, metadata }) => type === 'js' && !metadata.isAsync);
  if (!entry || build.artifacts.some(({ type }) => type === 'map')) return build;
  const { source, filename, metadata } = entry;
  const middle = source.indexOf('\n__d(', source.length / 2); // where a module begins
  if (middle < 0) return build;

  const first = { ...entry, filename: filename.replace(/[^/]+$/, 'first-$&'), source: source.slice(0, middle) };
  const second = {
    ...entry,
    source: source.slice(middle + 1),
    metadata: { ...metadata, requires: [...metadata.requires, first.filename] },
  };
  return { ...build, artifacts: build.artifacts.flatMap((each) => (each === entry ? [first, second] : [each])) };
};
