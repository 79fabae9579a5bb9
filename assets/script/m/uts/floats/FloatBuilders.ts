import { instantiate, isValid, Node, NodePool, type Prefab, type Vec2, v2 } from '#engine';
import type { AiaPly } from '#m/act/AiaPly';
import { BtlCfg, CLIENT_SHOW_TYPE as K } from '#m/cfg/BtlCfg';
import { Config } from '#m/cfg/Config';
import { ResMgr } from '#m/mgr/ResMgr';
import { RoleM } from '#m/mgr/RoleM';
import type { AttrLists } from '#m/mgr/RoleMD';
import { setSprite } from '#m/uts/sprites';
import { DRAGON_CAPTIONS, FLOAT_PICTURES, FLOAT_PREFABS, RULAI_PREFABS, STAR_WORDS, THUNDER } from './looks';

/** Holds one floating text: the effect instance and its text node. */
export class FloatRoot extends Node {
  dtpz: Node | null = null;
  dtwz: Node | null = null;
  /** The path of the instance's prefab. */
  builtFrom = '';
}

/** What a floating text reads of the unit that it rises over. */
export type FloatUnit = Node & { roleModel?: RoleM };

/** The acting skill, the acting unit's record, whether the caption is replaced, and by which of the two. */
export type SeatData = [skill?: { SkillId: number }, actor?: AttrLists, replaced?: boolean, replacement?: number];

/** The root is built. */
export type Built = (text?: Node | null, zIndex?: number) => void;

const FIRST_DRAGON_RUN = 1410;
const LAST_OWN_SEAT = 10;
const THUNDER_Y = 80;
const OVER_HEAD = { y: 165, order: 100 };
const GOLDEN_BODY_ORDER = 101;

/** Builds each sort of floating text into a root. */
export class FloatBuilders {
  /** Instances whose roots have gone, by prefab path: a fight shows hundreds of the same few. */
  private readonly spares = new Map<string, NodePool>();

  /** Answers the text node, which stays hidden until it has a text. */
  initPrefab(
    prefab: Prefab,
    root: FloatRoot,
    offset: Vec2,
    childName = '',
    textName = '',
    scale = 1,
    instance: Node | null = null,
  ): Node | null {
    const effect = Object.assign(instance ?? instantiate(prefab), { name: 'dh', position: offset, scale });
    root.dtwz = textName ? effect.find(`${childName}/${textName}`) : null;
    if (root.dtwz) root.dtwz.active = false;
    root.addChild(effect);
    root.dtpz = effect;
    return root.dtwz;
  }

  /** A number with a mark over it or a word before it. The pictures are named by their whole paths. */
  setMark(
    done: Built,
    fontPath: string,
    markPath: string,
    prefabPath: string,
    wordPath: string,
    root: FloatRoot,
    offset: Vec2,
    attackStyle = false,
  ): void {
    const [holder, textName, wordName] = attackStyle
      ? ['attackFont', 'ziti', 'zi']
      : ['New Node', 'bjZiFont', 'pg_zhan'];
    this.build(prefabPath, root, offset, holder, textName, (effect, text) => {
      if (markPath) showPicture(effect, 'New Node/font_baoji', markPath);
      showPicture(effect, `${holder}/${wordName}`, wordPath);
      if (!fontPath) return done(null);
      ResMgr.I.getFont(
        fontPath,
        (font) => {
          if (!text?.$Label) return;
          text.$Label.font = font;
          done(text);
        },
        root,
        undefined,
        () => root.destroy(),
      );
    });
  }

  showShieldHurt(root: FloatRoot, offset: Vec2, value: number, done: Built): void {
    const name = value > 0 ? 'xishou' : 'dikangshanghai';
    this.build(FLOAT_PREFABS + name, root, offset, 'wenzishuzi', 'combFont', (_effect, text) => done(text));
  }

  showSleep(unit: AiaPly): void {
    const seat = Number(unit.name.split('_')[1]);
    this.keepOver(unit, seat <= LAST_OWN_SEAT ? 'hunshui' : 'hunshui1', 'SLEEP');
  }

  showDizzy(unit: AiaPly): void {
    this.keepOver(unit, 'xuanyun', 'DIZZINESS');
  }

  showSmljAim(kind: number, offset: Vec2, root: FloatRoot, done: Built): void {
    this.showWord(STAR_WORDS[kind] ?? '', offset, root, done);
  }

  showRulaiAim(kind: number, offset: Vec2, root: FloatRoot, done: Built): void {
    const order = kind === K.RulaiJinshen ? GOLDEN_BODY_ORDER : undefined;
    this.build(`${FLOAT_PREFABS}rulai/${RULAI_PREFABS[kind]}`, root, offset, '', '', () => done(null, order));
  }

  showPoMieSkill(kind: number, offset: Vec2, root: FloatRoot, done: Built, text: string): void {
    const look = THUNDER[kind];
    if (!look) return;
    this.build(FLOAT_PREFABS + look.prefab, root, v2(offset.x, THUNDER_Y), '', '', (effect) => {
      const label = effect.find('wenzishuzi/buffFont')?.$Label;
      if (label) label.string = look.sign && text ? look.sign + text : '';
      effect.name = 'thunder';
      done(null);
    });
  }

  clear(): void {
    for (const pool of this.spares.values()) pool.clear();
  }

  /** Destroys the root, and keeps its instance for the next text. */
  dismantle(root: FloatRoot): void {
    const pool = this.spares.get(root.builtFrom) ?? new NodePool();
    this.spares.set(root.builtFrom, pool);
    if (root.dtpz) pool.put(root.dtpz);
    root.dtpz = root.dtwz = null;
    root.destroy();
  }

  showWord(word: string, offset: Vec2, root: FloatRoot, done: Built): void {
    this.build(`${FLOAT_PREFABS}xt_smlj_sslt`, root, offset, '', '', (effect) => {
      showPicture(effect, 'font_hunshui0', FLOAT_PICTURES + word);
      done(null);
    });
  }

  showDragonCaption([skill, actor, replaced, replacement]: SeatData, at: Vec2, root: FloatRoot, done: Built) {
    const { Cfg_Skin_Data, Cfg_SL_Data } = Config.I;
    const isDragonSkill = skill && BtlCfg.I.isSLSkill(skill.SkillId);
    const ground = isDragonSkill ? DRAGON_CAPTIONS[Math.floor(skill.SkillId / 10) - FIRST_DRAGON_RUN] : undefined;
    const caption = skill && replaced ? (replacement === 1 ? 'wctj' : 'dbtx') : ground;
    const d = actor && RoleM.I.GetUser(actor).d;
    const skin = d && (Cfg_Skin_Data[d.Show_SL_Skin] ?? Cfg_Skin_Data[Cfg_SL_Data[d.SL_Grade]?.AnimId ?? 0]);
    const pictures = [caption && `sl_font_${caption}`, ground && `sl_img_${ground}`, skin && `sl_mesh_${skin.AnimId}`];
    this.showCaption('sl_ani_t', pictures, at, root, done);
  }

  /** The text has the form "caption:portrait". */
  showPairedCaption(text: string, at: Vec2, root: FloatRoot, done: Built): void {
    const [caption, portrait = caption] = text.split(':');
    this.showCaption('zz_ani_t', [`zz_font_0${caption}`, `zz_img_0${caption}`, `zz_mesh_0${portrait}`], at, root, done);
  }

  /** The banner of a war god's or a fairy's great skill. */
  showAwakening(kind: number, unit: FloatUnit, at: Vec2, root: FloatRoot, done: Built): void {
    const { Cfg_Skin_Data, Cfg_PetAMerge_Data } = Config.I;
    const d = unit.roleModel?.d;
    const fairySkin = d && Cfg_PetAMerge_Data[d.Show_PetAId] ? d.Show_MergePetA_Skin : 0;
    const portrait = Cfg_Skin_Data[(kind === K.WarriorST ? d?.Show_WarriorId : fairySkin) ?? 0]?.HeadPic;
    const [word, ground] = kind === K.PETA_GRAD ? ['img_juexingji', 'bg_jxj'] : ['img_shentongji', 'bg_stj'];
    this.build(`${FLOAT_PREFABS}tianxianjuexing`, root, at, 'New Node', 'txjxFont', (effect, text) => {
      showPicture(effect, 'New Node/img_tianxian1', FLOAT_PICTURES + (portrait || 'img_tianxian1'));
      showPicture(effect, 'New Node/img_tianxian_zi', FLOAT_PICTURES + word);
      showPicture(effect, 'New Node/bg_jxj', FLOAT_PICTURES + ground);
      done(text);
    });
  }

  private showCaption(name: string, pictures: (string | undefined)[], at: Vec2, root: FloatRoot, done: Built): void {
    const [caption, ground, portrait] = pictures;
    this.build(FLOAT_PREFABS + name, root, at, '', '', (effect) => {
      const parts = { cygq: caption, font_cygq: caption, img_cygqdi: ground, img_hl01: portrait };
      for (const [part, picture] of Object.entries(parts))
        showPicture(effect, part, picture && FLOAT_PICTURES + picture);
      done(null);
    });
  }

  /** A pooled root keeps its instance when it is of the same prefab. A root whose prefab cannot be had is given up. */
  private build(
    path: string,
    root: FloatRoot,
    offset: Vec2,
    childName: string,
    textName: string,
    then: (effect: Node, text: Node | null) => void,
  ): void {
    const onLoaded = (prefab: Prefab) => {
      const kept = isValid(root.dtpz) && root.builtFrom === path ? root.dtpz : null;
      if (!kept) root.clearChildren();
      root.builtFrom = path;
      const effect = kept ?? this.spares.get(path)?.get() ?? instantiate(prefab);
      then(effect, this.initPrefab(prefab, root, offset, childName, textName, 1, effect));
    };
    ResMgr.I.getPrefab(path, onLoaded, root, undefined, () => root.destroy());
  }

  /** The holder stands at once, so that whoever takes the mark away also calls its load off. */
  private keepOver(unit: AiaPly, prefabName: string, name: string): void {
    const holder = Object.assign(new Node(name), { y: OVER_HEAD.y });
    unit.states.keepNode?.destroy();
    unit.states.keepNode = holder;
    unit.addChild(holder, OVER_HEAD.order);
    ResMgr.I.getPrefab(FLOAT_PREFABS + prefabName, (prefab) => holder.addChild(instantiate(prefab)), holder);
  }
}

/** The part stays hidden until its picture is in, and for good without one. */
function showPicture(effect: Node, part: string, path: string | undefined): void {
  const sprite = effect.find(part)?.$Sprite;
  if (!sprite) return;
  sprite.node.active = false;
  if (path)
    setSprite(sprite, path, () => {
      sprite.node.active = true;
    });
}
