import { readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { CodeGenerator, type ConfigPlugin, withAppBuildGradle, withDangerousMod } from 'expo/config-plugins';

/**
 * The package that reads passports. Passports need only its recogniser for Latin letters. The package also
 * contains recognisers for four other scripts and a translator, which would make the app much larger.
 */
const PACKAGE = 'node_modules/react-native-vision-camera-ocr-plus';
const SCRIPTS = ['chinese', 'devanagari', 'japanese', 'korean'];

/** On Android the other parts can simply be left out, because they are loaded only when they are used. */
const onAndroid: ConfigPlugin = (config) =>
  withAppBuildGradle(config, (project) => {
    const modules = [...SCRIPTS.map((script) => `text-recognition-${script}`), 'translate'];
    const excluded = modules.map((name) => `    exclude group: 'com.google.mlkit', module: '${name}'`);
    const newSrc = ['configurations.configureEach {', ...excluded, '}'].join('\n');
    const place = { anchor: /^dependencies \{/m, offset: 0, comment: '//' };
    project.modResults.contents = CodeGenerator.mergeContents({ tag: 'recogniser', src: project.modResults.contents, newSrc, ...place }).contents;
    return project;
  });

const NO_TRANSLATOR = `import Foundation
import NitroModules

class HybridTranslator: HybridTranslatorSpec {
  private let missing = NSError(domain: "HybridTranslator", code: 0)
  func translate(text: String, from: String, to: String) throws -> Promise<String> { throw missing }
  func removeLanguageModel(languageCode: String) throws -> Promise<Bool> { throw missing }
}
`;

/** On iOS the package's sources use the other parts, so these lines are removed from the sources. */
const onIPhones: ConfigPlugin = (config) =>
  withDangerousMod(config, [
    'ios',
    (project) => {
      const folder = join(project.modRequest.projectRoot, PACKAGE);
      const naming = new RegExp(`^.*(${SCRIPTS.join('|')}|MLKit/Translate).*\n`, 'gim');
      for (const file of ['NitroVisionCameraOcrPlus.podspec', 'ios/HybridTextRecognizer.swift']) {
        const path = join(folder, file);
        writeFileSync(path, readFileSync(path, 'utf8').replace(naming, ''));
      }
      writeFileSync(join(folder, 'ios/HybridTranslator.swift'), NO_TRANSLATOR);
      writeFileSync(join(folder, 'ios/TranslateLanguageHelper.swift'), '');
      return project;
    },
  ]);

/** Removes the package's unnecessary parts from both native projects. */
export default ((config) => onIPhones(onAndroid(config))) satisfies ConfigPlugin;
