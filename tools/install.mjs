// Installs the packages when they are absent or differ from the lock file. Plain JavaScript: it runs before they exist.
import { spawnSync } from 'node:child_process';
import { readFileSync } from 'node:fs';

const root = new URL('..', import.meta.url);

function read(file) {
  try {
    return JSON.parse(readFileSync(new URL(file, root), 'utf8'));
  } catch {
    return undefined;
  }
}

const running = process.versions.node;
const wanted = read('package.json').engines.node.replace('>=', '');
if (running.localeCompare(wanted, 'en', { numeric: true }) < 0) {
  console.error(`Vaelor needs Node.js ${wanted} or later; this is ${running}.`);
  process.exit(1);
}

const { packages } = read('package-lock.json');
// The optional ones are for other systems.
const folders = Object.keys(packages).filter((folder) => folder && !packages[folder].optional);
const isCurrent = (folder) => read(`${folder}/package.json`)?.version === packages[folder].version;

if (!folders.every(isCurrent)) {
  console.log('Installing packages ...');
  const command = 'npm install --no-save --include=dev --no-audit --no-fund --loglevel=error';
  process.exitCode = spawnSync(command, { cwd: root, stdio: 'inherit', shell: true }).status ?? 1;
}
