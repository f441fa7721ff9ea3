import { dirname, relative, resolve } from 'node:path';

/** The folders in the order of the README's table. A file may import only from its own level and from the levels before it. */
const LEVELS = [
  ['platform'],
  ['shared/utilities'],
  ['shared/i18n'],
  ['shared/domain', 'shared/edition', 'shared/routes', 'shared/routeParameters'],
  ['shared/ui'],
  ['services'],
  ['storage'],
  ['app'],
  ['uncalled'],
];
/** The folders of `shared/domain/`, in their order. Types may come from each of them. */
const DOMAIN = ['records', 'statuses', 'forms', 'travellers', 'visas', 'groups', 'saves', 'bills', 'applications', 'declarations'];
const isIn = (path, room) => path === room || path.startsWith(`${room}/`);
const levelOf = (path) => LEVELS.findIndex((rooms) => rooms.some((room) => isIn(path, room)));
const domainLevelOf = (path) => DOMAIN.findIndex((folder) => isIn(path, `shared/domain/${folder}`));
const featureOf = (path) => /^app\/modules\/[^/]+/.exec(path)?.[0];

const TEST = /\.test$|\/testing\//;
/** These folders build, serve or test the app, and aren't a part of it. */
const WORKSHOPS = ['local-server', 'e2e', 'scripts'];

/** Packages for devices and for the cloud. Packages that only draw may be used everywhere. */
const DEVICE = /^(@?firebase|@react-native-|expo-|react-native-)/;
const DRAWING =
  /^(expo-(asset|blur|font|image|linear-gradient|status-bar)|react-native-(gesture-handler|reanimated|safe-area-context|screens|svg|teleport|worklets|zoom-toolkit))$/;

/** Says what is wrong with an import; undefined when it is allowed. Both paths are relative to the project's folder, without an extension. */
function faultOf(file, imported, isType) {
  if (TEST.test(file)) return undefined;
  if (isIn(imported, 'uncalled') && !isIn(file, 'uncalled')) return 'Only tests call this: what the app itself calls lives in one of its other rooms.';
  if (levelOf(file) < 0) return undefined;
  const feature = featureOf(imported);
  if (feature && feature !== featureOf(file) && imported !== feature && !isIn(file, 'uncalled')) return 'Import a feature through its door, index.ts.';
  if (WORKSHOPS.some((room) => isIn(imported, room))) return 'This is no part of the app.';
  if (!isType && domainLevelOf(file) >= 0 && domainLevelOf(imported) > domainLevelOf(file)) {
    return `The folders of shared/domain/ follow each other: ${DOMAIN.join(', ')}. Except for types, each imports only from those before it.`;
  }
  return levelOf(imported) > levelOf(file) ? "A room imports only from those above it in the README's table." : undefined;
}

const order = {
  create(context) {
    const file = relative(context.cwd, context.filename).replace(/\.\w+$/, '');

    function check({ source, importKind, exportKind }) {
      const name = source?.value;
      if (typeof name !== 'string') return;
      const isFile = /^(\.|@\/)/.test(name);
      const path = name.startsWith('@/') ? name.slice(2) : relative(context.cwd, resolve(dirname(context.filename), name));
      const isForeign = !isFile && levelOf(file) > 0 && DEVICE.test(name) && !DRAWING.test(name);
      const message = isFile
        ? faultOf(file, path, (importKind ?? exportKind) === 'type')
        : isForeign && 'Only platform/ knows the packages of devices and of the cloud.';
      if (message) context.report({ node: source, message });
    }
    return { ImportDeclaration: check, ImportExpression: check, ExportNamedDeclaration: check, ExportAllDeclaration: check };
  },
};

export default { meta: { name: 'rooms' }, rules: { order } };
