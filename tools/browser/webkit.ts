import { spawnSync } from 'node:child_process';

/** Debian's names for WebKit with a small browser, and for a screen without a monitor. */
export const WEBKIT_PACKAGES = ['libwebkit2gtk-4.1-0', 'libgl1-mesa-dri', 'xvfb', 'xauth'];

/** The small browser's program, if all of it is there. */
export function findWebKit(): string | undefined {
  const { status, stdout } = spawnSync('dpkg', ['-L', ...WEBKIT_PACKAGES], { encoding: 'utf8' });
  return status === 0 ? /.*\/MiniBrowser$/m.exec(stdout)?.[0] : undefined;
}
