/** The pieces of a pass's page. */
import type { Bindings, Element } from '#engine/markup';
import {
  art,
  Badge,
  Bar,
  BIG,
  Btn,
  Card,
  COLOR,
  Column,
  type FlowProps,
  Plate,
  Row,
  Strip,
  Text,
  tappable,
  VirtualList,
} from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import type { PassLevel } from '#s/com/v/PassLevel';
import type { PassPage } from '#s/com/v/PassPage';
import type { PassTask } from '#s/com/v/PassTask';

type Of<View> = { self: Bindings<View> };

const SIDE = 88;
const ROW = [BIG.width - 16, 116] as const;
/** From the level's mark to the prizes on both sides. */
const REACH = 190;

function prize(self: Bindings<PassLevel>, side: 0 | 1, x: number, y: number) {
  const isFree = side === 0;
  return tappable(
    <node name={isFree ? 'free' : 'bought'} node={self.slots[side]} size={[SIDE + 12, SIDE + 12]} x={x} y={y}>
      <ItemCell ref={self.cells[side]} side={SIDE} />
      {!isFree && <sprite name="lock" node={self.lock} src={art('lock')} scale={0.7} x={30} y={-26} />}
      <sprite name="taken" node={self.taken[side]} src={art('seal-claimed')} scale={0.62} />
      <Badge name="due" node={self.badges[side]} x={42} y={40} />
    </node>,
    { onTap: isFree ? self.pressFree : self.pressBought },
  );
}

/** The root of a `PassLevel`: the free prize on the left, or above. */
export function LevelRow({ self, name, horizontal }: Of<PassLevel> & { name: string; horizontal?: boolean }) {
  const [dx, dy] = horizontal ? [0, -120] : [REACH, 0];
  return (
    <Card name={name} size={horizontal ? [112, 340] : ROW}>
      <sprite
        name="reached"
        node={self.reached}
        src={art('white')}
        color={COLOR.gold}
        opacity={70}
        size={horizontal ? [98, 326] : [ROW[0] - 14, ROW[1] - 14]}
      />
      <Plate name="level" size={[96, 44]}>
        <Text ref={self.level} role="count" fontSize={23} size={[84, 34]} />
      </Plate>
      <Text name="none" node={self.none} role="caption" text="无" x={-dx} y={-dy} />
      {prize(self, 0, -dx, -dy)}
      {prize(self, 1, dx, dy)}
    </Card>
  );
}

/** Level and experience. Children, such as a button that buys levels, stand at the end. */
export function PassBar({ self, children, ...props }: Of<PassPage> & FlowProps) {
  return (
    <Row name="passBar" height={62} gap={12} {...props}>
      <Plate name="level" solid size={[128, 56]}>
        <Text role="light" fontSize={19} text="等级" x={-32} />
        <Text name="value" ref={self.passLevel} role="title" fontSize={34} x={24} y={1} />
      </Plate>
      <Bar name="exp" ref={self.expBar} tone="amber" size={[330, 30]} label={{ ref: self.expText }} />
      {children}
    </Row>
  );
}

type LevelsProps = Of<PassPage> & FlowProps & { item: Element; height: number; horizontal?: boolean };

/** All levels, and at the foot the next big prize. `item` is a layout of a `LevelRow`; `grows` with the child "levels". */
export function PassLevels({ self, item, height, horizontal, children, ...props }: LevelsProps) {
  const captions = { role: 'heading', fontSize: 24 } as const;
  return (
    <Column name="passLevels" gap={6} {...props} height={height}>
      {!horizontal && (
        <Strip name="captions" size={[BIG.width, 40]}>
          <Text {...captions} text="免费奖励" x={-REACH} />
          <Text {...captions} text="等级" />
          <Text {...captions} text="进阶奖励" x={REACH} />
        </Strip>
      )}
      <VirtualList
        name="levels"
        ref={self.levels}
        render={self.renderLevel}
        item={item}
        horizontal={horizontal}
        size={[BIG.width, height - (horizontal ? 110 : 156)]}
        inset={8}
        ground={<Card deep />}
      />
      <Card name="big" size={[BIG.width, 104]}>
        <ItemCell ref={self.bigCell} side={82} x={-270} />
        <Text name="caption" ref={self.bigCaption} role="heading" fontSize={25} align="left" x={-214} y={20} />
        {children}
      </Card>
    </Column>
  );
}

/** The root of a `PassTask`. */
export function PassTaskRow({ self, name, width = ROW[0] }: Of<PassTask> & { name: string; width?: number }) {
  const left = 20 - width / 2;
  const x = width / 2 - 86;
  const mark = { role: 'heading', fontSize: 25, color: COLOR.caption, x } as const;
  return (
    <Card name={name} size={[width, 92]}>
      <Text name="title" ref={self.title} align="left" size={[width - 220, 30]} x={left} y={18} />
      <Text role="caption" text="经验" align="left" x={left} y={-18} />
      <Text name="exp" ref={self.exp} role="number" align="left" x={left + 44} y={-18} />
      <Text name="progress" ref={self.progress} role="number" align="left" x={left + 130} y={-18} />
      <Btn name="go" node={self.btnGo} form="s" tone="jade" text="前往" x={x} onTap={self.go} />
      <Btn name="gain" node={self.btnGain} form="s" text="领取" x={x} onTap={self.gain}>
        <Badge x={52} y={18} />
      </Btn>
      <Text name="running" node={self.nNotEnough} text="未达成" {...mark} />
      <sprite name="got" node={self.nGetted} src={art('seal-claimed')} scale={0.66} x={x} />
      <sprite name="lock" node={self.lock} src={art('lock')} scale={0.8} x={x} />
    </Card>
  );
}
