/*
 * Calls the lint rule directly with a made-up context and import node, so neither ESLint nor the
 * named files are needed. The helper turns each file and target into the reported message, and two
 * tables check it: one of imports that must stay silent, one of imports that must be refused for a
 * given reason.
 */
import path from 'node:path';
import { rules } from './floors';

/** What the rule reports when `file` (inside src) imports `target`. */
function lint(file: string, target: string) {
  // Stays empty when the rule reports nothing, which is what the first table expects.
  let said = '';
  const visitor = rules.floors.create({
    filename: path.join(__dirname, '../src', file),
    report: ({ message }: { message: string }) => (said = message),
  });
  // Only the import statement is tried here; exports and `import()` go to the same `check`.
  visitor.ImportDeclaration({ source: { value: target } });
  return said;
}

test.each([
  ['shells/Home.tsx', '@/ui/Row'],
  ['ui/fields/Input.tsx', '../Row'],
  ['ui/theme.ts', '@/assets/images'],
  ['features/leave/Form.tsx', '@/features/leave/rules'],
  ['features/leave/Form.tsx', '@/features/people/public'],
  ['app/routes.ts', '@/features/leave/Form'],
  ['platform/push/index.ts', '@react-native-firebase/messaging'],
  ['ui/Chart.tsx', 'react-native-svg'],
  ['network/send.ts', 'axios'],
  ['network/send.test.ts', '@testing/sandbox'],
  ['network/send.test.ts', '../../server/sandbox'],
])('%s may import %s', (file, target) => expect(lint(file, target)).toBe(''));

// The last column is a fragment of the message, so a row fails if the import is refused for
// another reason.
test.each([
  ['store/RootStore.ts', '@/network/httpRequest', 'only go down'],
  ['ui/Row.tsx', '../patterns/screens', 'only go down'],
  ['assets/images.ts', '@/config', 'only go down'],
  ['ui/Row.tsx', '@/utils/misc', 'only go down'],
  ['features/leave/Form.tsx', '@/features/people/Picker', 'public file'],
  ['features/leave/Form.tsx', '../people/Picker', 'public file'],
  ['shells/Home.tsx', '@/features/leave/Form', 'public file'],
  ['ui/Photo.tsx', 'expo-image', 'native packages'],
  ['ui/Button.tsx', 'react-native-paper', 'native packages'],
  ['network/send.ts', '@testing/sandbox', 'Only tests'],
  ['network/send.ts', '../../server/cipher', 'Only tests'],
])('%s may not import %s', (file, target, why) => expect(lint(file, target)).toContain(why));
