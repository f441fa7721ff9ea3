import { readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { CodeGenerator, type ConfigPlugin, withAppBuildGradle, withDangerousMod } from 'expo/config-plugins';

/**
 * Passports are read in Latin letters. The package that does it also brings recognisers of four
 * other scripts and a translator, which would make the app much larger.
 */
const PACKAGE = 'node_modules/react-native-vision-camera-ocr-plus';
const SCRIPTS = ['chinese', 'devanagari', 'japanese', 'korean'];

/** Nothing of them is loaded before it is used, so Android does without them. */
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

/** There the package's own sources name them. */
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

/** Leaves out of both projects what the package links without need. */
export default ((config) => onIPhones(onAndroid(config))) satisfies ConfigPlugin;
