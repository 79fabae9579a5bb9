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

const { packages } = read('package-lock.json');
const names = Object.keys({ ...packages[''].dependencies, ...packages[''].devDependencies });
const isCurrent = (name) =>
  read(`node_modules/${name}/package.json`)?.version === packages[`node_modules/${name}`].version;

if (!names.every(isCurrent)) {
  console.log('Installing packages ...');
  const command = 'npm install --no-save --include=dev --no-audit --no-fund --loglevel=error';
  process.exitCode = spawnSync(command, { cwd: root, stdio: 'inherit', shell: true }).status ?? 1;
}
