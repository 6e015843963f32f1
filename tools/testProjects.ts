import { readdirSync, readFileSync } from 'node:fs';

const testFiles = ['src', 'server', 'tools', 'art'].flatMap(folder =>
  readdirSync(folder, { recursive: true, encoding: 'utf8' })
    .filter(file => file.endsWith('.test.ts'))
    .map(file => `${folder}/${file.replaceAll('\\', '/')}`),
);

/** Mocks need modules that nobody has loaded yet; who loads all of the game at once would leave it to others. */
const shares = (file: string) => {
  const source = readFileSync(file, 'utf8');
  return source.includes('useTestServer') && !/vi\.mock\(|import\.meta\.glob\(|BootstrapModels/.test(source);
};

/**
 * The server with all its features takes longer to load than most of its tests take: files that use it share its
 * modules, and `useTestServer` cleans up between them. All others have modules of their own.
 */
export const testProjects = [
  { extends: true, test: { name: 'server', isolate: false, include: testFiles.filter(shares) } },
  { extends: true, test: { name: 'alone', include: testFiles.filter(file => !shares(file)) } },
] as const;
