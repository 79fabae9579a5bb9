/** Logs an error of foreign code, so that the frame and the other callbacks can go on. */
export function reportError(where: string, error: unknown): void {
  console.error(`${where}:`, error);
}

export function guarded(where: string, work: () => void): void {
  try {
    work();
  } catch (error) {
    reportError(where, error);
  }
}
