import type { RoleM } from '#m/mgr/RoleM';

/** "2转3重"; empty before the first rebirth. */
export const rebirthText = (role: RoleM) => (role.getReborn() > 0 ? `${role.getReborn()}转${role.getBreak()}重` : '');

export const levelText = (role: RoleM) => `${rebirthText(role)}${role.getLevel()}级`;
