/** For the samples of a scene in which others walk and fight. */
export const AMONG_RIVALS = [
  { kind: 'leak' as const, at: 'prefabUses', because: 'strolling rivals load a sheet for each new direction' },
  { kind: 'outside' as const, at: 'nickBox', because: 'the figures of a fight run in from the edge' },
  { kind: 'overlap' as const, at: 'nickBox', because: 'figures pass each other, and their names with them' },
];
