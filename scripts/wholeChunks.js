const isImport = ({ absolutePath, data }) => absolutePath && !data.data.asyncType;
const isFetched = ({ absolutePath, data }) => absolutePath && data.data.asyncType;

/**
 * Each file that browsers fetch by `import()` holds all that it needs beside the app itself. Expo would put what two of
 * them share into the app, where everybody waits for it before the home is there. So it stands in both, as a copy of
 * the module with a path of its own; the copies have one id, and the first one that is fetched serves all.
 */
module.exports = function wholeChunks(entry, preModules, graph, options) {
  if (!options.serializerOptions?.splitChunks) return [entry, preModules, graph, options];
  const modules = graph.dependencies;

  /** A file with all that it imports, and that in turn, except what is known already. */
  const reach = (path, known = new Set(), found = new Set()) => {
    if (known.has(path) || found.has(path) || !modules.has(path)) return found;
    found.add(path);
    for (const { absolutePath } of [...modules.get(path).dependencies.values()].filter(isImport))
      reach(absolutePath, known, found);
    return found;
  };
  const app = reach(entry);
  const fetched = [...modules.values()].flatMap(({ dependencies }) => [...dependencies.values()].filter(isFetched));

  const copies = new Map(modules);
  for (const chunk of new Set(fetched.map(({ absolutePath }) => absolutePath))) {
    const members = reach(chunk, app);
    const placeOf = (path) => (members.has(path) && path !== chunk ? `${path}?in=${chunk}` : path);
    const own = (dependency) =>
      isImport(dependency) ? { ...dependency, absolutePath: placeOf(dependency.absolutePath) } : dependency;
    for (const path of members) {
      const module = modules.get(path);
      const dependencies = new Map([...module.dependencies].map(([key, dependency]) => [key, own(dependency)]));
      copies.set(placeOf(path), { ...module, dependencies });
    }
  }
  const createModuleId = (path, ...context) => options.createModuleId(path.replace(/\?in=.*/, ''), ...context);
  return [entry, preModules, { ...graph, dependencies: copies }, { ...options, createModuleId }];
};
