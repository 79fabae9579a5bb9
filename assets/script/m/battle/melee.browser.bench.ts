/** Twenty shielded units, of which every step hits ten with an effect and a number, against the same sprites moved by hand. */
import { assetId, loader, Node, stage } from '#engine';
import type { AssetSource } from '#engine/assets/AssetSource';
import { bare, openScreens, type Screens, twinTextures } from '#engine/bench/screens';
import { createSurface } from '#engine/core/surface';
import { compilePrefab } from '#engine/markup';
import { actorSheetPath } from '#m/cfg/actorKinds';
import { BATTLE_TYPE, CLIENT_SHOW_TYPE as K, UNIT_TYPE } from '#m/cfg/battleKinds';
import { Config } from '#m/cfg/Config';
import { ResMgr } from '#m/mgr/ResMgr';
import { UI_PH } from '#m/ui/UICfg';
import { FLOAT_PREFABS } from '#m/uts/floats/looks';
import number from '#prefab/e/zhandoupiaozi/diaoxue';
import headUp from '#prefab/m/player/player';
import { Cfg_ClientSkill, Cfg_FightPosition } from '#table/battle';
import { type Figure, shareOfFrame } from '#tools/bench/measure';
import type { S2CBattlefieldReport } from '#types/proto';
import { Fight } from './Fight';

/**
 * Seats 1 to 10 are one side and 11 to 20 the other; actorOf and foesOf rely on that split.
 */
const SEATS = Array.from({ length: 20 }, (_, index) => index + 1);
/**
 * Far more than one run of FRAMES needs: by the timetable in STEP, 600 steps fill 23,400 frames,
 * or 75 runs.
 */
const STEPS = 600;
/** The frames of one step, and the ones in it at which things happen. */
const STEP = { frames: 39, there: 3, hit: 13, recoil: 19, back: 33 };
/**
 * Whole steps only, so that each run of the bare side starts at moment 0 of a step: 39 * 8 = 312.
 */
const FRAMES = STEP.frames * 8;
const PICTURES = 11;
const SIDE = 64;
const DAMAGE = 1234;
const TEXT = `-${DAMAGE}`;
const TEXT_FRAMES = 32;
const LOOK = 1;
const BLOW = 5001;
const SHIELD = 5113;
const FONT = 'f/num/hurt';

/**
 * The sides take turns and each goes through its ten seats: steps 0, 1, 2, 3 give seats 1, 11, 2,
 * 12, and step 20 is seat 1 again.
 */
const actorOf = (step: number) => (step % 2) * 10 + ((step >> 1) % 10) + 1;
const foesOf = (seat: number) => SEATS.filter((other) => other > 10 !== seat > 10);

/**
 * Fills the loader and the config with made-up stock, so that the fight runs its usual loading
 * code without real files. It must finish before the fight is built.
 */
async function loadStock(): Promise<void> {
  const sheets = [
    ...[1, 3].flatMap((facing) => ['s', 'r', 'a'].map((action) => actorSheetPath(LOOK, 'pet', facing, action))),
    ...[BLOW, SHIELD].map((id) => actorSheetPath(id, 'skill_effect', -1, 's')),
  ];
  // Each picture is cut one pixel narrower than the one before, and its corner makes up for it:
  // picture 3 is 61 wide at x 192, set 3 pixels into a square of 64.
  const frames = Array.from({ length: PICTURES }, (_, at) => ({
    name: `${at}`,
    rect: [at * SIDE, 0, SIDE - at, SIDE],
    corner: [at, 0],
    size: [SIDE, SIDE],
  }));
  const glyph = (at: number) => ({
    rect: { x: at * 20, y: 0, width: 20, height: 40 },
    xOffset: 0,
    yOffset: 0,
    xAdvance: 20,
  });
  // Only the signs of TEXT get a glyph, keyed by character code: "-" lies at x 0 and "4" at x 80.
  // With a repeated digit, the later place would win.
  const glyphs = Object.fromEntries([...TEXT].map((sign, at) => [sign.charCodeAt(0), glyph(at)]));
  const prefabs = Object.entries({ [UI_PH.Player]: headUp, [`${FLOAT_PREFABS}diaoxue`]: number }).map(
    ([path, layout]) => [path, compilePrefab(path, layout)] as const,
  );
  const documents = [...prefabs, [FONT, { fontSize: 40, commonHeight: 40, fontDefDictionary: glyphs }] as const];
  // The pictures that the prefabs name are fished out of their compiled form, so that the loader's
  // list knows them too.
  const pictures = [...sheets, FONT, ...(JSON.stringify(prefabs).match(/i\/[\w/-]+/g) ?? [])];
  const source = {
    address: (file: string) => file,
    // A prefab or the font is found by its id within the address; whatever else is asked for gets
    // the frames of a sheet.
    json: async ({ url }) => documents.find(([path]) => url.includes(assetId('', path)))?.[1] ?? { frames },
    image: async () => ({ pixels: createSurface(PICTURES * SIDE, SIDE)!.canvas, width: PICTURES * SIDE, height: SIDE }),
  } satisfies Partial<AssetSource>;
  await loader.start(source as unknown as AssetSource, {
    pictures: Object.fromEntries(pictures.map((path) => [path, { ext: 'png', px: [PICTURES * SIDE, SIDE] }])),
    sounds: {},
    texts: {},
    documents: { prefab: prefabs.map(([path]) => path), sheet: sheets, font: [FONT], skeleton: [], json: [] },
    typefaces: [],
  });
  // Everything is in memory before the first frame, which keeps this loading out of the
  // measurement.
  await Promise.all([
    ...prefabs.map(([path]) => ResMgr.I.getPrefabAsync(path)),
    ...sheets.map((path) => loader.loadAsync('atlas', path)),
    loader.loadAsync('font', FONT),
  ]);
  // The one skill has the id that every step of the report names in S.
  const Cfg_Skill = [{ SkillId: 1, AnimId: BLOW }];
  Config.I.load({ Items: { Cfg_Skill, Cfg_ClientSkill, Cfg_FightPosition } });
}

async function ourMelee({ ourFrame }: Screens) {
  const node = new Node('Battle');
  const battle = new Node('battle');
  node.addChild(battle);
  stage.canvas.addChild(node);
  // Enough that nobody falls: a unit is hit in every second step, so 600 steps take 370,200 of its
  // 740,400.
  const health = DAMAGE * STEPS;
  const act = (P: number, targets: number[], kind: K, V: number) => ({
    P,
    S: 1,
    R: 1,
    U: targets.map((target) => ({ P: target, E: [{ K: kind, V }] })),
  });
  const report = {
    T: BATTLE_TYPE.STAGE_MONSTER,
    ZhanFaIDs: [],
    U: SEATS.map((P) => ({ P, T: UNIT_TYPE.Monster, AnimId: LOOK, H: health, MH: health, A: [], B: [] })),
    S: Array.from({ length: STEPS }, (_, step) => act(actorOf(step), foesOf(actorOf(step)), K.DEFAULT_ATTACK, DAMAGE)),
  } as unknown as S2CBattlefieldReport;
  const idle = () => {};
  const host = {
    node,
    battle,
    onReady: idle,
    onTotals: idle,
    onProgress: idle,
    onFinished: idle,
    closeBattle: console.error,
  };
  const fight = new Fight(report, host);
  // No step of the report puts a shield on, so each fighter gets one directly; 1 is odd, as a
  // value that puts one on must be.
  for (const fighter of fight.playback.state.fighters) fighter.shields.add(1);
  fight.initWarCraft();
  // Lets the fight get under way before it is measured. The pause after each frame gives pending
  // promises and timers their turn, which a plain loop would starve.
  while (fight.playback.nextIndex < 3) {
    ourFrame();
    await new Promise((resolve) => setTimeout(resolve));
  }
  return {
    frames() {
      for (let frame = 0; frame < FRAMES; frame++) ourFrame();
    },
    /** Whether the next step shows all that the bare picture does. */
    isWhole(): boolean {
      const count = (test: (child: Node) => unknown) => battle.children.filter(test).length;
      const isNumber = (child: Node) => child.find('dh/attackFont/ziti')?.$Label?.string === TEXT;
      // Runs 42 frames, more than one step of the timetable, and is content if a single one of
      // them shows everything at once.
      return Array.from({ length: STEP.frames + 3 }, () => {
        ourFrame();
        // Wanted are twenty shields, exactly ten visible sprites directly on the field, and ten
        // numbers or more, as those of an earlier blow may still be rising.
        const shields = count((child) => child.find('shield1')?.$Sprite?.spriteFrame);
        return (
          shields === 20 &&
          count((child) => child.opacity && child.$Sprite?.spriteFrame) === 10 &&
          count(isNumber) >= 10
        );
      }).includes(true);
    },
  };
}

/**
 * Draws the same scene with plain sprites. The returned function plays one run of FRAMES and
 * continues where the last one stopped, since the counter, the units and the passing things live
 * outside it.
 */
function bareMelee({ bareTop, bareFrame }: Screens): () => void {
  // Each call takes a texture source of its own, so the seven sheets below don't share one.
  const sheet = () => {
    const { source } = twinTextures(PICTURES * SIDE, SIDE)[1];
    const frame = (at: number) => new bare.Rectangle(at * SIDE, 0, SIDE - at, SIDE);
    return Array.from({ length: PICTURES }, (_, at) => new bare.Texture({ source, frame: frame(at) }));
  };
  const [stand, attack, shield, blow, digits, [shadow], [plain]] = Array.from({ length: 7 }, sheet);
  // Seat 1 is row 0 of the table. The children are drawn in the order of their list: shadow, body,
  // shield, then the two plain sprites of the health bar.
  const units = SEATS.map((seat) => {
    const { Pos_x: x = 0, Pos_y: y = 0 } = Cfg_FightPosition[seat - 1];
    const [body, aura, bar] = [stand[0], shield[0], plain].map((texture) => new bare.Sprite(texture));
    const children = [new bare.Sprite(shadow), body, aura, new bare.Sprite(plain), bar];
    return { x, y, body, aura, bar, group: bareTop.addChild(new bare.Container({ children, x, y, zIndex: 1 })) };
  });
  // Effects and texts under way, each with its frame of birth and its length in frames.
  const passing = new Set<{ born: number; frames: number; view: bare.Container; show(age: number): void }>();
  // Clips advance 0.4 pictures a frame and start over after 27.5 frames: frame 10 shows picture 4,
  // frame 30 picture 1.
  const pictureAt = (frame: number) => Math.floor(frame * 0.4) % PICTURES;

  function strike({ x, y, bar }: (typeof units)[number], born: number): void {
    const effect = bareTop.addChild(new bare.Sprite({ texture: blow[0], x, y, zIndex: 60 }));
    const children = [...TEXT].map((_, at) => new bare.Sprite({ texture: digits[at], x: at * 20 }));
    const text = bareTop.addChild(new bare.Container({ children, x, y, zIndex: 100 }));
    // A factor instead of a subtraction, so the bar shrinks with each hit and never reaches zero.
    bar.scale.x *= 0.999;
    passing.add({
      born,
      frames: PICTURES / 0.4,
      view: effect,
      show: (age) => {
        effect.texture = blow[pictureAt(age)];
      },
    });
    // The text climbs a pixel a frame, grows from 0.4 to full size within four frames, and fades
    // over the last nine: at age 31 its alpha is 1/9.
    const rise = (age: number) => {
      text.y = y - age;
      text.scale.set(Math.min(1, 0.4 + age / 6));
      text.alpha = Math.min(1, (TEXT_FRAMES - age) / 9);
    };
    passing.add({ born, frames: TEXT_FRAMES, view: text, show: rise });
  }

  let frame = 0;
  return () => {
    for (const end = frame + FRAMES; frame < end; frame++) {
      const moment = frame % STEP.frames;
      const seat = actorOf(Math.floor(frame / STEP.frames));
      const actor = units[seat - 1];
      const foes = foesOf(seat).map((foe) => units[foe - 1]);
      // The struck stay in this state from moment 13 to 30.
      const isRecoiling = moment >= STEP.hit && moment < STEP.recoil + 12;
      for (const unit of units) {
        const isHit = isRecoiling && foes.includes(unit);
        unit.body.texture = isHit ? attack[9] : (unit === actor ? attack : stand)[pictureAt(frame)];
        unit.aura.texture = shield[pictureAt(frame)];
        // The push starts at moment 19 with 0 pixels and is widest at 25 with 6.
        if (isHit && moment >= STEP.recoil) unit.group.x = unit.x + 6 - Math.abs(moment - STEP.recoil - 6);
      }
      // The actor's share of the way to the first foe: 0 at moment 0, 1 from 3 to 33, 2/3 at 34,
      // and 0 again from 36 on.
      const out = Math.max(0, Math.min(1, moment / STEP.there, 1 - (moment - STEP.back) / STEP.there));
      actor.group.position.set(actor.x + (foes[0].x - actor.x) * out, actor.y + (foes[0].y - actor.y) * out);
      // Both values, 1 and 34, stay below the effects at 60 and the texts at 100.
      if (moment === 0 || moment === STEP.back) actor.group.zIndex = moment + 1;
      // Comes before the loop over the passing things, so new ones are shown at age 0 in this very
      // frame.
      if (moment === STEP.hit) for (const foe of foes) strike(foe, frame);
      for (const thing of passing) {
        // Deleting from a set while walking through it is allowed in JavaScript, and the others
        // are still visited.
        if (frame - thing.born < thing.frames) thing.show(frame - thing.born);
        else if (passing.delete(thing)) thing.view.destroy({ children: true });
      }
      bareFrame();
    }
  };
}

export default async function bench(): Promise<Figure[]> {
  // The order matters: the stock needs the engine's screens open, and the fight needs the stock.
  const screens = await openScreens();
  await loadStock();
  const ours = await ourMelee(screens);
  const figure = shareOfFrame(
    'a fight of 20 units with effects, of a 33 ms frame',
    0.1,
    FRAMES,
    ours.frames,
    bareMelee(screens),
  );
  figure.note +=
    '; by the profile the renderer takes a tenth more than bare, and the rest is the fight’s ' +
    'steps, clips and numbers made of prefabs, where the bare side follows a timetable';
  // Checked after the measuring, so these extra frames don't count; a fight that shows less than
  // the bare side yields an error instead of a figure.
  if (!ours.isWhole()) throw new Error('the fight is not what is measured');
  return [figure];
}
