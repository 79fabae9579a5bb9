import { PortraitSkin } from './PortraitSkin';

export enum SetFn {
  assistant = 11073,
}

export enum SetBadge {
  Set_Head = 421_000,
  Set_HeadFrame = 421_001,
  Set_ChatFrame = 421_002,
}

/** The window's tabs from the second on. */
export const SKIN_TABS = [
  { type: PortraitSkin.Head, badge: SetBadge.Set_Head },
  { type: PortraitSkin.HeadFrame, badge: SetBadge.Set_HeadFrame },
  { type: PortraitSkin.ChatFrame, badge: SetBadge.Set_ChatFrame },
];

export const RENAME_CARD = 101;
/** What a rename costs without a card. */
export const RENAME_JADE = 100;

/** The values of `SheZhi_Sound`. */
export enum Sound {
  on = 1,
  off = 2,
}

/** The display switches of the settings page: node, role attribute, and what it hides. */
export const BLOCK_SWITCHES = [
  ['PB_OtherPlayer', 'PingBi_OtherPlayers', '其他玩家'],
  ['PB_Effect', 'PingBi_OtherSkill', '他人特效'],
  ['PB_CB', 'PingBi_OtherWing', '他人羽翼'],
  ['PB_FB', 'PingBi_OtherPrecious', '他人法宝'],
  ['PB_FZ', 'PingBi_OtherFaZheng', '他人法阵'],
  ['PB_ZZ', 'PingBi_OtherHelp', '他人助战'],
  ['PB_VMFight', 'PingBi_AFKFight', '野外战斗'],
  ['PB_VIP', 'PingBi_SelfVipLevel', 'VIP等级'],
  ['PB_Follow', 'PingBi_OwnHelp', '我的助战'],
  ['PB_CW', 'PingBi_OwnPet', '宠物跟随'],
  ['PB_TX', 'PingBi_OwnPetA', '天仙跟随'],
  ['PB_ZS', 'PingBi_OwnWarrior', '战神跟随'],
  ['PB_XT', 'PingBi_OwnKid', '仙童跟随'],
  ['PB_YX', 'PingBi_OwnHero', '英雄跟随'],
  ['PB_YJ', 'PingBi_OwnYanJia', '偃甲跟随'],
  ['PB_YS', 'PingBi_OwnAlien', '异兽跟随'],
  ['PB_SL', 'PingBi_OwnSL', '神龙跟随'],
] as const;
