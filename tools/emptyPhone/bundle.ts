import { readFileSync } from 'node:fs';
import { SourceMap, type SourceMapPayload, type SourceMapping } from 'node:module';
import path from 'node:path';

/** The Android bundle of an export. */
export function bundleIn(folder: string) {
  const { fileMetadata } = JSON.parse(readFileSync(path.join(folder, 'metadata.json'), 'utf8'));
  return path.join(folder, fileMetadata.android.bundle);
}

/** Leads from places in a bundle, as a stack names them, back to the files that it was made of. */
export function sourcesOf(bundle: string) {
  const payload: SourceMapPayload = JSON.parse(readFileSync(`${bundle}.map`, 'utf8'));
  let map: SourceMap | undefined; // slow to make, and only a fault needs it
  function at(line: number, column: number) {
    map ??= new SourceMap(payload);
    return map.findEntry(line - 1, column - 1) as Partial<SourceMapping>;
  }

  return {
    /** In the order in which the bundle defines them; before the entry stand only polyfills. */
    modules: payload.sources
      .slice(payload.sources.indexOf('/index.ts'))
      .map((file) => file.slice(1)),
    codeIn: (folder: string) =>
      payload.sourcesContent
        .filter((_, index) => payload.sources[index]?.includes(folder))
        .join('\n'),
    inStack: (stack: string) =>
      stack.replaceAll(/index\.android\.bundle:(\d+):(\d+)/g, (place, line, column) => {
        const { originalSource, originalLine = 0 } = at(Number(line), Number(column));
        return originalSource ? `${originalSource.slice(1)}:${originalLine + 1}` : place;
      }),
  };
}
