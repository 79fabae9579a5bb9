/*
 * Lays out the damage ranking of a boss fight: captions, five rows and the player's own rank. Each
 * row is a placed copy of one prefab with its own HRkItm.
 */
import { COLOR, DialogPage, place, Row, Text, use, view } from '#kit';
import { BosHRk } from '#s/m/boss/v/multi/BosHRk';
import { HRkItm } from '#s/m/boss/v/multi/HRkItm';
import row from './com/HRkItm';

/**
 * Maps each caption to its x; the captions are drawn in this order.
 */
const COLUMNS = { 排名: -236, 玩家: -66, 伤害: 120, 奖励: 238 };

/**
 * Index 0 becomes place1 and goes to self.box[0], up to place5 and self.box[4], so box needs five
 * refs.
 */
export default view(BosHRk, (self) => (
  <DialogPage name="BosHRk" size={[650, 666]} gap={8}>
    <node size={[586, 36]}>
      {Object.entries(COLUMNS).map(([text, x]) => (
        <Text role="caption" text={text} x={x} />
      ))}
    </node>
    {[0, 1, 2, 3, 4].map((at) => place(row, { name: `place${at + 1}`, with: [use(HRkItm, { ref: self.box[at] })] }))}
    <Row height={48}>
      <Text text="我的排名：" />
      <Text name="own" ref={self.rank} role="name" color={COLOR.greenInk} />
    </Row>
  </DialogPage>
));
