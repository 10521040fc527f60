import type { Manifest } from 'vite';

/** The files that the browser loads for one chunk of the application. */
export function listBuiltFiles(manifest: Manifest, name: string, known = new Set<string>()): string[] {
  const piece = manifest[name];
  if (!piece || known.has(name)) return [];
  known.add(name);
  return [
    piece.file,
    ...(piece.css ?? []),
    ...(piece.imports ?? []).flatMap((next) => listBuiltFiles(manifest, next, known)),
  ];
}
