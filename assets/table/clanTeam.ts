import type { Sample } from '#m/cfg/tables/index';
import { CLAN_RULES } from '#s/m/claWar/ids';
import { ITEM } from './items';
import { settings } from './rows';

export const CLAN_TAG = { inClan: 118_600, full: 118_601, nameTaken: 118_602, badName: 118_603, nameLocked: 118_604 };

export const CLAN_SETTINGS = {
  MembersLimit: 5,
  FTCreateVIP: 3,
  FTCreateNameL: 6,
  FTDeclarationL: 24,
  FTCreateCoin: `${ITEM.ingot}:500`,
  FTInviteOffTime: 24,
};

/** What so many active members give each of them. */
export const CLAN_HALOS = [
  { PeopleNum: 2, text: '生命+2000', gain: { Attr_1: 2000 } },
  { PeopleNum: 3, text: '防御+150', gain: { Attr_3: 150 } },
  { PeopleNum: 4, text: '攻击+300', gain: { Attr_2: 300 } },
  { PeopleNum: 5, text: '生命+5000，攻击+500', gain: { Attr_1: 5000, Attr_2: 500 } },
].map((halo, at) => ({ ...halo, SkillId: 118_600 + at }));

export const Cfg_FT_Config = settings(CLAN_SETTINGS);

export const Cfg_FT_Halo: Sample<'Cfg_FT_Halo'> = CLAN_HALOS.map(({ SkillId, PeopleNum }) => ({ SkillId, PeopleNum }));

export const Cfg_Skill: Sample<'Cfg_Skill_Data'> = CLAN_HALOS.map(({ SkillId, PeopleNum, text }) => ({
  SkillId,
  SkillName: '同袍之谊',
  SkillDesc: `${PeopleNum}名成员活跃：${text}`,
  SkillType: 2,
}));

export const Cfg_FT_Vows: Sample<'Cfg_FT_Vows'> = [
  '同生共死，共踏仙途！',
  '每日幻境，风雨无阻。',
  '不问出身，只问道心。',
  '一剑在手，九州任我游。',
  '休闲养老，互帮互助。',
].map((Vows) => ({ Vows }));

export const Cfg_ClientMsg: Sample<'Cfg_ClientMsg_Data'> = [
  {
    Id: CLAN_RULES,
    MSG: '1.每支战队最多5人，每人只能加入一支战队。\n2.24小时内上线过的成员为活跃成员，活跃成员越多，全员增益越强。\n3.在幻境中可邀请活跃成员的镜像助战。\n4.队长可处理申请，每24小时可改名一次。',
  },
];

export const Cfg_Msg: Sample<'Cfg_Msg_Data'> = [
  { Id: CLAN_TAG.inClan, MSG: '你已加入战队' },
  { Id: CLAN_TAG.full, MSG: '战队人数已满' },
  { Id: CLAN_TAG.nameTaken, MSG: '该战队名称已被使用' },
  { Id: CLAN_TAG.badName, MSG: '战队名称或宣言不合要求' },
  { Id: CLAN_TAG.nameLocked, MSG: '改名CD中' },
];
