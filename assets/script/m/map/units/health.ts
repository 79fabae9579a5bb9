import type { S2CUpMonsterInfo } from '#types/proto';

/** A unit's health and shield, each with its maximum. */
export type Health = Pick<S2CUpMonsterInfo, 'Hp' | 'MHp' | 'Hp1' | 'MHp1'>;

/** A maximum that the update leaves out stays. */
export const updatedHealth = (known: Health, { Hp, MHp, Hp1, MHp1 }: Health): Health => ({
  Hp,
  MHp: MHp || known.MHp,
  Hp1,
  MHp1: MHp1 || known.MHp1,
});
