/*
 * Lays out the overlay of the world-boss scene: ownership, the damage ranking, a dice panel and
 * the common boss bar. The dice panel is a view with its own WbDice component, so BossWs gets no
 * ref to it here, while the other three are bound to BossWs.
 */
import { Btn, Check, COLOR, Plate, place, Row, Text, use, view } from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import hurtRank from '#prefab/com/scence/SHurtRank';
import { Edge } from '#prefab/m/main/parts';
import { BossWs } from '#s/m/boss/v/world/BossWs';
import { WbDice } from '#s/m/boss/v/world/WbDice';
import { SHurtRank } from '#s/m/com/v/SHurtRank';
import { CommonBar } from './CBossB';
import { Ownership } from './com/BosBlg';

/**
 * Shared by the player's own roll and the best one. Lines are 26 high and placed 32 apart, at y 22
 * and -10, which leaves a gap of 6.
 */
const line = { role: 'light', fontSize: 19, align: 'left', size: [190, 26], x: -48 } as const;

/**
 * The outer node stays active and only the plate bound as body starts inactive, so the panel can
 * be shown without touching the root.
 */
const dice = view(WbDice, (self) => (
  <node name="dice" x={-200} y={-220}>
    <Plate node={self.body} solid size={[310, 190]} active={false}>
      <sprite src="i/m/boss/bar/dice" size={[44, 44]} x={-122} y={68} />
      <Text ref={self.title} role="title" fontSize={26} x={14} y={68} />
      <ItemCell ref={self.prize} side={72} x={-104} y={6} />
      <Text {...line} ref={self.own} y={22} />
      <Text {...line} ref={self.best} color={COLOR.gold} y={-10} />
      <Row y={-62} gap={16}>
        <Check name="autoDice" ref={self.auto} text="自动投掷" color={COLOR.light} onChange={self.switchAuto} />
        <Btn name="roll" node={self.roll} form="s" text="投掷" width={110} onTap={self.throwDice} />
      </Row>
    </Plate>
  </node>
));

export default view(BossWs, (self) => (
  <node name="BossWs">
    <Ownership ref={self.BosBlgInst} />
    <Edge side="topLeft">{place(hurtRank, { x: -200, y: 190, with: [use(SHurtRank, { ref: self.hurtRank })] })}</Edge>
    <Edge side="bottomLeft">{dice}</Edge>
    <CommonBar ref={self.CBossBInst} />
  </node>
));
