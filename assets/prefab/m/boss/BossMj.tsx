/*
 * Lays out the overlay of the realm-boss scene: ownership, two ranking lists, stamina pieces and
 * the common boss bar, each handed to the BossMj component by ref or bindings.
 */
import { place, use, view } from '#kit';
import rankList from '#prefab/com/scence/SRankList';
import { Edge } from '#prefab/m/main/parts';
import { BossMj } from '#s/m/boss/v/realm/BossMj';
import { SRankList } from '#s/m/com/v/SRankList';
import { CommonBar } from './CBossB';
import { Ownership } from './com/BosBlg';
import { StaminaPieces } from './com/sceneParts';

/**
 * The same ranking prefab is placed twice with separate SRankList components, so the monster and
 * role lists keep separate contents.
 */
export default view(BossMj, (self) => (
  <node name="BossMj">
    <Ownership ref={self.BosBlgInst} />
    <Edge name="nde_leftF" side="topLeft">
      {place(rankList, { x: -228, y: -28, with: [use(SRankList, { ref: self.SRankListMonster })] })}
    </Edge>
    <node name="nde_rightF">
      {place(rankList, { x: 228, y: 72, with: [use(SRankList, { ref: self.SRankListRole })] })}
    </node>
    <StaminaPieces self={self} />
    <CommonBar ref={self.CBossBInst} />
  </node>
));
