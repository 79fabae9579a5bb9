/*
 * Tables that turn an effect kind into the prefab, font, pictures and sign of its floating text.
 * FloatTexts tries them in a fixed order, great blows, numbers and thunder first, then words, star
 * words and Rulai prefabs, then dragon captions, and the first hit wins. A kind entered in two of
 * these tables therefore keeps only the earlier look. The set of unpooled kinds plays no part in
 * that choice: it is read when a text has ended, to decide what becomes of its root.
 */
import { CLIENT_SHOW_TYPE as K, CLIENT_PRIV_SHOW_TYPE as OWN } from '#m/cfg/battleKinds';

/**
 * Ends in a slash because names are appended directly: 'diaoxue' becomes
 * 'e/prefab/zhandoupiaozi/diaoxue'.
 */
export const FLOAT_PREFABS = 'e/prefab/zhandoupiaozi/';
export const FLOAT_PICTURES = `${FLOAT_PREFABS}zhandouimg/`;

/**
 * Keys from both enums share one number space, so within a table a later entry with an equal
 * number replaces the earlier one. The undefined makes callers handle kinds without an entry.
 */
type ByKind<T> = Readonly<Record<number, T | undefined>>;

export interface NumberLook {
  /**
   * A whole path, whereas the word below is a bare name that gets the picture folder put before
   * it.
   */
  font: string;
  /**
   * Added only when the text starts with a digit: '500' with '-' shows as '-500', while a text
   * that already has a sign stays as it is.
   */
  sign: '+' | '-' | '';
  /** The picture before the number. */
  word?: string;
}

/**
 * Without a word the picture path ends up empty, and the prefab's word part stays hidden.
 */
const harm = (font: string, word?: string): NumberLook => ({ font: `f/num/${font}`, sign: '-', word });
const healing = (word?: string): NumberLook => ({ font: 'f/num/heal', sign: '+', word });

/** The kinds that show as a plain number. */
export const NUMBERS: ByKind<NumberLook> = {
  [K.DEFAULT_ATTACK]: harm('hurt'),
  [K.SKILL_ATTACK]: harm('crit'),
  [K.HURT]: harm('hurt'),
  [K.BROKEN_DEFENSE]: harm('hurt', 'pojia'),
  [K.ReduceBlood]: harm('hurt'),
  [K.ContinueDropHp]: harm('skill'),
  [K.BaoZhouHurt]: harm('hurt', 'baozou'),
  [K.StarDamage1]: harm('shield'),
  [K.StarLinkDamage]: harm('shield'),
  [K.DOUBLE_HIT]: harm('crit', 'lianji'),
  [K.ADD_ATTACK]: harm('crit', 'zhuiji'),
  [OWN.CHASE]: harm('crit', 'zhuiji'),
  [K.REVENGE]: harm('hurt', 'fanji'),
  [K.FanTan]: harm('skill', 'fantan'),
  [K.TogeterAtk]: harm('crit', 'heji'),
  [K.ZhongQuan]: harm('hurt', 'zhongquan'),
  [K.TianFa]: harm('skill', 'tianfa'),
  [K.BACK_BLOOD]: healing(),
  [K.JS_BACK_BLOOD]: healing(),
  [K.TAKE_BLOOD]: healing('xixue'),
  [K.REVIVE]: healing('fuhuo'),
  [K.EXEUNT_REVIVE]: healing('fuhuo'),
  [K.HuanHunRelive]: healing('huanhun'),
  [K.LianHuaFH]: healing(),
};

/** The great blows: a mark over a large number. */
export const GREAT_BLOWS: ByKind<string> = {
  [K.CRIT]: 'baoji',
  [K.GOD_HIT]: 'shenji',
  [K.SOUL_BLOW]: 'hunji',
  [K.KILL]: 'zhansha',
  [K.ForceKill]: 'zhansha',
  [K.DeathHit]: 'zhiming',
};

/** The kinds that show as a word alone. */
export const WORDS: ByKind<string> = {
  [K.Buff_JiBan]: 'jiban',
  [K.IMMUNE_UN_HURT]: 'mianyi',
  [K.UN_HURT]: 'mianyi',
  [K.PURIFY]: 'jinghua',
  [K.DUCK]: 'shanbi',
  [K.DEFENES]: 'fangyu',
  [K.IS_BUFF]: 'zengyi',
  [K.IMBA]: 'wudi',
  [K.CALL]: 'zhaohuan',
  [K.CALL_A]: 'zhaohuan',
  [K.SHIELD]: 'hudun',
  [K.IMMUNE_UN_Contral]: 'miankong',
  [K.PARRY]: 'xt_gedang',
  [K.Charm]: 'meihuo',
  [K.Swallow]: 'tunshi',
  [K.BeSwallow]: 'tunshi',
  [K.UnDeath]: 'busi',
  [K.IceShieldUse]: 'hudun',
  [K.SubSpeed]: 'jiansu',
  [K.Freeze]: 'bingdong',
  [K.BaoZhou]: 'baozou',
  [K.JiLi]: 'jili',
  [K.YiShang]: 'yishang',
  [K.CANCEL_DIZZINESS]: 'qingxing',
  [K.XiuLuoMianJu]: 'xiuluo',
  [K.TianJiPan]: 'tianjipan',
  [K.RenWangDun]: 'renwangdun',
  [K.FanJiDun]: 'fanji',
  [K.StarBlackHole]: 'heidong',
  [K.SubtrDamage]: 'jianshang',
  [K.HuanHunPro]: 'huanhun',
  [K.ChaoFeng]: 'chaofeng',
  [K.XingFengZL]: 'xingfeng',
  [K.ShenJi]: 'shenji',
  [K.StarJHSY]: 'jhsy',
  [K.StarHPZQ]: 'hpzq',
  [K.HSLingYu]: 'lingyu',
  [K.SL_Dispel]: 'qusan',
  [K.BaoJi_Add]: 'baoji_up',
  [K.ShenJi_Add]: 'shenji_up',
  [K.Speed_Add]: 'sudu_up',
  [K.XianJi_Add]: 'xianji_up',
  [K.ZhiMingYiJi_Add]: 'zhiming_up',
  [K.PVP_Add]: 'pvp_up',
  [K.GongJi_Add]: 'gongji_up',
  [OWN.FEISHENG_JM]: 'jianmian',
};

/**
 * Found by key, not by value, so each key needs a real picture name.
 */
export const STAR_WORDS: ByKind<string> = {
  [K.StarLink]: 'xt_smlj',
  [K.StarSHZJ]: 'xt_shzj',
  [K.StarSSLT]: 'StarSSLT',
  [K.FanKong]: 'img_fantankz',
  [K.StarGD]: 'xt_gedang',
};

/**
 * Prefab names within the 'rulai/' folder. These effects are built without a text node, so a value
 * passed along with them is not shown.
 */
export const RULAI_PREFABS: ByKind<string> = {
  [K.SubAtk]: 'ss_rlfz_jiangong',
  [K.SubArmor]: 'ss_rlfz_pojia',
  [K.PuduZhongsheng]: 'ss_rlfz_pdzs',
  [K.ImmuneCharm]: 'ss_rlfz_mymh',
  [K.ImmuneDizz]: 'ss_rlfz_myxy',
  [K.RulaiJinshen]: 'ss_rlfz_rljs',
  [K.Coercion]: 'ss_rlfz_wy',
};

/** Without a sign the caption shows no number. */
export const THUNDER: ByKind<{ prefab: string; sign?: string }> = {
  [K.Broken_Thunder]: { prefab: 'pomieLG' },
  [K.Broken_Thunder_Spread]: { prefab: 'pomieKS' },
  [K.Broken_Thunder_Add]: { prefab: 'pomieDJ', sign: 'X' },
  [K.Broken_Thunder_Layer]: { prefab: 'pomieDJ', sign: 'X' },
  [K.Broken_Thunder_Bomb]: { prefab: 'pomieSW', sign: '-' },
};

/**
 * The kind only selects the dragon caption; the pictures follow from the skill id, divided by ten
 * and less 1410. Id 14123 gives index 2, 'bfql', if it counts as a dragon skill. DragonDBTX
 * replaces the caption by default.
 */
export const DRAGON_KINDS = [K.DragonFly, K.DragonField, K.DarkWord, K.Storm, K.GrewEver, K.ForAnything, K.DragonDBTX];
/** The captions of the dragon-soul skills, one for each run of ten ids. */
export const DRAGON_CAPTIONS = ['flzt', 'lzyy', 'bfql', 'bfx', 'ssbx', 'zbww', 'qszf', 'qszf', 'slez'];

/** The kinds whose roots are destroyed rather than kept for the next text. */
export const UNPOOLED: ReadonlySet<number> = new Set([
  K.ReduceBlood,
  K.DEFAULT_ATTACK,
  K.CRIT,
  K.SKILL_ATTACK,
  K.BeSwallow,
  K.Swallow,
  K.ContinueDropHp,
  K.TianJiPan,
  K.XiuLuoMianJu,
  K.FanTan,
  K.RenWangDun,
  K.BACK_BLOOD,
  K.ChaoFeng,
  K.XingFengZL,
  K.HSLingYu,
  K.FanJiDun,
  K.RulaiJinshen,
  K.JS_BACK_BLOOD,
  OWN.ChangeToAlien,
]);
