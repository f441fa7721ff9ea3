import { AndroidConfig, type ConfigPlugin, withAndroidManifest, withAppDelegate } from 'expo/config-plugins';

const START = '    let delegate = ReactNativeDelegate()\n';

const LEAVE_OUT_OF_BACKUPS = `    // Everything personal comes from the server again, and belongs in nobody's backup.
    let files = FileManager.default
    let documents = files.urls(for: .documentDirectory, in: .userDomainMask)[0]
    try? files.createDirectory(at: documents.appendingPathComponent("SQLite"), withIntermediateDirectories: true)
    let contents = (try? files.contentsOfDirectory(at: documents, includingPropertiesForKeys: nil)) ?? []
    for var place in [documents] + contents {
      var values = URLResourceValues()
      values.isExcludedFromBackup = true
      try? place.setResourceValues(values)
    }

`;

/** Android has a setting for it. */
const withoutBackups: ConfigPlugin = (config) =>
  withAppDelegate(config, (project) => {
    const { contents } = project.modResults;
    if (!contents.includes(START)) throw new Error('The start of the iOS application has changed: nothing keeps its files out of backups.');
    project.modResults.contents = contents.replace(START, LEAVE_OUT_OF_BACKUPS + START);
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

/** What no setting can change in the projects of both phones. */
export default ((config) => withOneFileProvider(withoutBackups(config))) satisfies ConfigPlugin;
