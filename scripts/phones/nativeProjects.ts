import { AndroidConfig, CodeGenerator, type ConfigPlugin, withAndroidManifest, withAppDelegate } from 'expo/config-plugins';

const LEAVE_OUT_OF_BACKUPS = `    // Personal data must not get into a backup. The app fetches it from the server again.
    let files = FileManager.default
    let documents = files.urls(for: .documentDirectory, in: .userDomainMask)[0]
    try? files.createDirectory(at: documents.appendingPathComponent("SQLite"), withIntermediateDirectories: true)
    let contents = (try? files.contentsOfDirectory(at: documents, includingPropertiesForKeys: nil)) ?? []
    for var place in [documents] + contents {
      var values = URLResourceValues()
      values.isExcludedFromBackup = true
      try? place.setResourceValues(values)
    }`;

/** Keeps the app's files out of backups on iOS. For Android, `app.config.ts` has a setting. */
const withoutBackups: ConfigPlugin = (config) =>
  withAppDelegate(config, (project) => {
    const place = { anchor: /let delegate = ReactNativeDelegate\(\)/, offset: 0, comment: '//' };
    const { contents } = CodeGenerator.mergeContents({ tag: 'backups', src: project.modResults.contents, newSrc: LEAVE_OUT_OF_BACKUPS, ...place });
    project.modResults.contents = contents;
    return project;
  });

/**
 * Two packages have a file provider with the same name, and Android accepts only one of them. The document
 * viewer's own one is removed, because the viewer's files come from another provider.
 */
const withOneFileProvider: ConfigPlugin = (config) =>
  withAndroidManifest(config, (project) => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(project.modResults);
    const removed = { 'android:name': 'com.reactnativedocumentviewer.DocumentViewerFileProvider', 'tools:node': 'remove' };
    Object.assign(application, { provider: [{ $: removed }] });
    return project;
  });

const withMapsKey: ConfigPlugin = (config) =>
  withAndroidManifest(config, (project) => {
    if (!process.env.GOOGLE_MAPS_KEY) throw new Error('GOOGLE_MAPS_KEY is missing: without it Android ends the application at the first map.');
    return project;
  });

/** Makes changes in the native projects that no setting can make, and checks that nothing necessary is missing. */
export default ((config) => withMapsKey(withOneFileProvider(withoutBackups(config)))) satisfies ConfigPlugin;
