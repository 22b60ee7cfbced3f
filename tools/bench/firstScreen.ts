// `firstScreen.ts BUNDLE` starts the Android bundle on the empty phone, and prints how many modules
// have run when the first screen is drawn.
import { readFileSync } from 'node:fs';
import { emptyPhone } from '../emptyPhone/phone';

const phone = emptyPhone({
  onView(kind) {
    if (kind !== 'RNSScreen') return;
    console.log(phone.modulesRun());
    process.exit(0);
  },
  // A start that went wrong has run fewer modules: it must not pass for a light one.
  onFault(fault) {
    console.error((fault as Error).stack ?? fault);
    process.exit(1);
  },
});

phone.start(readFileSync(process.argv[2] ?? '', 'utf8'));
