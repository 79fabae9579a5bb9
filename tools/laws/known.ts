/** Findings that are being mended: a part of each, and the fault. Nothing may stay here. */
export const KNOWN: Record<string, string> = {
  '(counter 1191': 'the rush forgets what a recharge has earned',
  'task 6:11917': 'the rush forgets what jade has earned',
  'task 6:12202': 'the carnival locks its list at midnight, with what waits in it',
  'task 106300:': 'the deeds of the day are lost at midnight',
};

export const isKnown = (finding: string) => Object.keys(KNOWN).some((part) => finding.includes(part));
