/*
 * Lays out a party page where items are used to raise a score: a cake with the score on top,
 * progress to the next gift below, and the usable items at the bottom. ZNDG binds the score, bar,
 * reward row and cost list, and offers one button to claim all gifts and another to use all items.
 */
import { art, Bar, BIG, BigPage, Btn, Card, COLOR, Plate, Text, view } from '#kit';
import { ActivityHead } from '#prefab/com/activity';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { Costs } from '#prefab/m/newAct/bjys/com/uses';
import { ZNDG } from '#s/m/newAct/annive/v/ZNDG';

/**
 * The caption and score are aligned to opposite ends, each 20 inside the 240 wide plate, so a
 * longer score grows towards the caption. The next reward is anchored at its left end and extends
 * towards the claim button at 220.
 */
export default view(ZNDG, (self) => (
  <BigPage name="ZNDG" grows="head" gap={10}>
    <ActivityHead rules ref={self.head} src="i/m/newAct/annive/party" size={[BIG.width, 470]}>
      <node size={[440, 400]} pin={{ bottom: 44 }}>
        <sprite src={art('dais')} y={-140} />
        <sprite name="cake" src="i/m/newAct/annive/cake" size={[330, 330]} y={14} />
      </node>
      <Plate solid size={[240, 48]} pin={{ bottom: 8 }}>
        <Text role="light" text="甜蜜值" color={COLOR.gold} align="left" x={-100} />
        <Text name="scoreTxt" ref={self.scoreTxt} role="count" fontSize={26} align="right" x={100} />
      </Plate>
    </ActivityHead>
    <Card name="step" size={[BIG.width, 190]}>
      <Text text="下一份礼物" align="left" x={-302} y={62} />
      <Bar ref={self.bar} tone="amber" width={420} x={90} y={62} label={{ ref: self.barTxt, name: 'barTxt' }} />
      <ItemRow name="nextRwd" node={self.nextRwd} side={92} anchor={[0, 0.5]} x={-304} y={-26} />
      <Btn name="btnAll" node={self.btnAll} text="全部领取" x={220} y={-26} onTap={self.claimAll} />
    </Card>
    <Costs ref={self.uses} />
    <Btn name="btnBatch" node={self.btnBatch} tone="jade" text="一键使用" onTap={self.useAll} />
  </BigPage>
));
