import { AndroidConfig, CodeGenerator, type ConfigPlugin, withAndroidManifest, withAppDelegate } from 'expo/config-plugins';

const LEAVE_OUT_OF_BACKUPS = `    // Everything personal comes from the server again, and belongs in nobody's backup.
    let files = FileManager.default
    let documents = files.urls(for: .documentDirectory, in: .userDomainMask)[0]
    try? files.createDirectory(at: documents.appendingPathComponent("SQLite"), withIntermediateDirectories: true)
    let contents = (try? files.contentsOfDirectory(at: documents, includingPropertiesForKeys: nil)) ?? []
    for var place in [documents] + contents {
      var values = URLResourceValues()
      values.isExcludedFromBackup = true
      try? place.setResourceValues(values)
    }`;

/** Android has a setting for it. */
const withoutBackups: ConfigPlugin = (config) =>
  withAppDelegate(config, (project) => {
    const place = { anchor: /let delegate = ReactNativeDelegate\(\)/, offset: 0, comment: '//' };
    const { contents } = CodeGenerator.mergeContents({ tag: 'backups', src: project.modResults.contents, newSrc: LEAVE_OUT_OF_BACKUPS, ...place });
    project.modResults.contents = contents;
    return project;
  });

/** Two packages hand out files in one name, of which Android takes one. The viewer's files come from elsewhere, so pages keep theirs. */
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

/** What no setting can change in the projects of both phones, and what they can't do without. */
export default ((config) => withMapsKey(withOneFileProvider(withoutBackups(config)))) satisfies ConfigPlugin;
