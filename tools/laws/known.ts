/** Findings that are being mended: a part of each, and the fault. Nothing may stay here. */
export const KNOWN: Record<string, string> = {};

export const isKnown = (finding: string) => Object.keys(KNOWN).some((part) => finding.includes(part));
