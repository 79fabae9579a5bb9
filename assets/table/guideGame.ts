/*
 * Supplies the settings, monsters and talk timings of a small guide game. They meet through talk
 * ids: the player uses row 2, the elf row 1 and the second monster row 3.
 */
import { ACTION_DIRECT, ACTION_RES_TYPE } from '#m/cfg/actorKinds';
import type { Sample } from '#m/cfg/tables/index';
import { settings } from './rows';

/**
 * PlayerHp lies between the second monster's 8 and the first one's 15.
 */
export const Cfg_GuideGame = settings({
  PlayerScale: 1,
  PlayerHp: 10,
  PlayerMoveSpeed: 0.5,
  PlayerTalkId: 2,
  PlayerWinScale: 0.04,
  ElfId: 6430,
  ElfOffsetX: -70,
  ElfOffsetY: 30,
  ElfScale: 1,
  ElfTalkId: 1,
  LayerLiftSpeed: 0.4,
  RightMinLayerCount: 3,
  FightEndTime: 1.2,
});

/** From the bottom. Whoever starts with the first room loses. */
export const Cfg_GuideGameMonster: Sample<'Cfg_GuideGameMonster'> = [15, 8, 30, 60, 120].map((Hp, at) => ({
  Id: 2001 + 2 * at,
  Type: ACTION_RES_TYPE.PET,
  Direct: ACTION_DIRECT.LEFT_DOWN,
  Scale: 1,
  Hp,
  TalkId: at === 1 ? 3 : 0,
}));

export const Cfg_GuideGameTalk: Sample<'Cfg_GuideGameTalk'> = [1, 2, 3].map((Id) => ({
  Id,
  ShowSpeed: 0.3,
  ShowStayTime: 1.2,
  HideStayTime: 1.5,
}));
