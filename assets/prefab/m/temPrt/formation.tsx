import { Animation } from '#engine';
import { type Bindings, clip, type Element, type NodeProps, type Settings } from '#engine/markup';
import { art, Btn, Picture, Plate, place, Rich, Text, use, view } from '#kit';
import { Power } from '#prefab/com/widgets';
import { PetFigure } from '#prefab/m/pet/com/parts';
import { FuncType } from '#s/m/grade/FuncType';
import { BattlePlace } from '#s/m/temPrt/v/BattlePlace';
import type { PetBSt } from '#s/m/temPrt/v/PetBSt';

const FIGURE_SCALE = 0.9;
/** The pet widget is made for a whole page. Wings and horns stay below the captions of the row behind. */
const PET_SCALE = 0.55;
const BACK = 96;
const MIDDLE = -66;
const FRONT = -238;

const KINDS = [
  ['nde_Mars', '战神', FuncType.Warrior, -200, BACK],
  ['nde_Fairy', '天仙', FuncType.Fairy, 0, BACK],
  ['nde_Hero', '英雄', FuncType.Hero, 200, BACK],
  ['nde_YanJia', '偃甲', FuncType.YanJia, -240, MIDDLE],
  ['nde_Fyboy', '仙童', FuncType.FairyBoy, 80, MIDDLE],
  ['nRahi', '异兽', FuncType.YIShow, 240, MIDDLE],
] as const;

const BECKONING = [
  [0, 0.85],
  [0.6, 1.1],
  [1.2, 0.85],
] as const;

const pedestal = <sprite name="pedestal" src={art('dais')} size={[150, 44]} y={-4} />;

function Caption({ text, ...props }: NodeProps & { text: string }) {
  return (
    <Plate name="caption" size={[80, 28]} y={-26} {...props}>
      <Text role="light" fontSize={18} text={text} />
    </Plate>
  );
}

type PlaceProps = NodeProps & Pick<Settings<BattlePlace>, 'ref'> & { text: string; kind: number; figure?: Element };

function Place({ ref, text, kind, figure = <node />, ...props }: PlaceProps) {
  const beckons = use(Animation, {
    playOnLoad: true,
    clips: [clip({ name: 'beckon', wrapMode: 'loop', nodes: { '': { scale: BECKONING } } })],
  });
  const element = view(
    BattlePlace,
    (self) => (
      <node>
        {pedestal}
        {place(figure, {
          name: 'NodeAni',
          node: self.NodeAni,
          scale: kind === FuncType.Pet ? PET_SCALE : FIGURE_SCALE,
        })}
        <node name="SpriteLock" node={self.SpriteLock} size={[110, 80]} y={30}>
          <sprite src={art('lock')} y={-8} />
        </node>
        <Plate name="condition" node={self.condition} size={kind === FuncType.Pet ? [180, 56] : [154, 48]} y={74}>
          <Rich name="RichLock" ref={self.RichLock} role="light" fontSize={18} lineHeight={21} />
        </Plate>
        <sprite
          name="SpriteLocal"
          node={self.SpriteLocal}
          src={art('arrow-down')}
          y={36}
          size={[36, 36]}
          with={[beckons]}
        />
        <Caption text={text} node={self.caption} />
        <Btn name="btn" node={self.btn} form="s" width={104} y={-26} label={{ ref: self.btnText }} />
      </node>
    ),
    { ref, kind },
  );
  return place(element, props);
}

type Fields = Pick<Bindings<PetBSt>, 'kindPlaces' | 'mPos' | 'petPos' | 'fvLb'>;

/** The places of the role and all its partners, 652 x 600. */
export function Formation({ self, ...props }: NodeProps & { self: Fields }) {
  return (
    <Picture src="i/m/temPrt/field" height={600} {...props}>
      {KINDS.map(([name, text, kind, x, y], at) => (
        <Place ref={self.kindPlaces[at]} {...{ name, text, kind, x, y }} />
      ))}
      <node name="role" x={-80} y={MIDDLE}>
        {pedestal}
        <node name="mPos" node={self.mPos} scale={0.66} />
        <Caption text="主角" />
      </node>
      {[0, 1, 2].map((at) => (
        <Place
          name={`petPos${at + 1}`}
          ref={self.petPos[at]}
          text={`${at + 1}号位`}
          kind={FuncType.Pet}
          figure={<PetFigure />}
          x={200 * (at - 1)}
          y={FRONT}
        />
      ))}
      <Power ref={self.fvLb} y={268} scale={0.85} />
    </Picture>
  );
}
