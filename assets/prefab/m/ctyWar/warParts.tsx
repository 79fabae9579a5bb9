/** The pieces that the controls of both wars have. */

import { BlockTouches } from '#engine';
import type { Bindings, NodeProps } from '#engine/markup';
import { Btn, COLOR, Column, Plate, place, Text, use, VirtualList } from '#kit';
import { Clock } from '#prefab/com/clock';
import alive from '#prefab/com/scence/NodeAlive';
import { AutoFight, CONTROLS_Y } from '#prefab/m/boss/com/controls';
import collectBar from '#prefab/m/com/CltPro';
import { Edge, Medallion } from '#prefab/m/main/parts';
import { CltPro } from '#s/m/com/v/CltPro';
import type { WarBar } from '#s/m/ctyWar/v/war/WarBar';
import head from './com/CwPHed';

type Props = NodeProps & { self: Bindings<WarBar> };

/** A row for each side, to be filled by `showScores`. */
export function ScoreRows(props: NodeProps) {
  const line = { role: 'light', fontSize: 19, align: 'left', x: -114, size: [228, 26] } as const;
  return (
    <Column anchor={[0.5, 1]} width={236} gap={4} {...props}>
      <node name="row" size={[236, 54]}>
        <Text {...line} name="name" y={13} />
        <Text {...line} name="score" role="count" fontSize={22} y={-13} />
      </node>
    </Column>
  );
}

export const Scores = ({ self, ...props }: Props) => (
  <ScoreRows name="FamilyScroe" node={self.FamilyScroe} {...props} />
);

export const Enemies = ({ self, ...props }: Props) => (
  <VirtualList name="playerScroll" ref={self.playerScroll} render={self.renderEnemy} item={head} gap={2} {...props} />
);

type ControlsProps = Props & { onLeave: Parameters<typeof Medallion>[0]['onTap']; cdX?: number };

/**
 * Cool-down, collecting, countdown, revival and the two buttons at the foot. Put it last: it holds the click blocker.
 * Its children stand on the cool-down's plate.
 */
export function WarControls({ self, onLeave, cdX = -30, children }: ControlsProps) {
  return (
    <node name="war">
      <Plate name="battleCD" node={self.battleCD} solid size={[340, 64]} x={cdX} y={-196} active={false}>
        <Text role="light" text="挑战CD" x={-122} />
        <Clock ref={self.batCDTime} seconds suffix="秒" color={COLOR.gold} x={-52} />
        <sprite name="SpriteProp" size={[30, 30]} x={2} />
        <Text name="LabelProp" role="count" x={36} />
        <Btn
          name="clearCDBtn"
          node={self.clearCDBtn}
          form="s"
          text="清除"
          width={96}
          x={110}
          onTap={self.askToClearCd}
        />
        {children}
      </Plate>
      {place(collectBar, { active: false, y: -110, with: [use(CltPro, { ref: self.cltPro })] })}
      <Edge side="bottomRight">
        <AutoFight ref={self.autoFtAni} x={206} y={CONTROLS_Y} />
      </Edge>
      <node name="maskClick" node={self.maskClick} size={[1000, 940]} active={false} with={[use(BlockTouches)]} />
      <Edge side="bottomRight">
        <Medallion name="goBack" node={self.goBack} icon="leave" text="离开" x={308} y={CONTROLS_Y} onTap={onLeave} />
      </Edge>
      <sprite name="CountDownSpr" ref={self.CountDownSpr} y={262} active={false} />
      <Clock name="CountDownLab" ref={self.CountDownLab} seconds role="title" fontSize={84} y={180} active={false} />
      {place(alive, { node: self.reviveNd, active: false, y: -90 })}
    </node>
  );
}
