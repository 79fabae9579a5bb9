import { art, BigPage, Btn, Card, COLOR, Column, Picture, Plate, Rich, Row, Text, view } from '#kit';
import { Help } from '#prefab/com/widgets';
import { BossName, Dais } from '#prefab/m/boss/com/stage';
import { StripOf } from '#prefab/m/boss/com/strip';
import { Medallion } from '#prefab/m/main/parts';
import { RANK_RULES } from '#s/m/boss/rnkCpt/ids';
import { RnkCpt } from '#s/m/boss/rnkCpt/v/RnkCpt';
import cell, { CELL_SIZE } from './com/RnkCIt';

export default view(RnkCpt, (self) => (
  <node name="RnkCpt">
    <BigPage grows="picture" gap={10}>
      <StripOf ref={self.strip} render={self.onReaderList} item={cell} itemSize={CELL_SIZE} />
      <Picture src="i/m/boss/rnkCpt/top" height={540}>
        <node name="ground" height={540} pin={{ bottom: 0 }}>
          <Dais figure={self.avatar} y={-132} scale={1.1} />
          <Plate solid size={[440, 42]} y={-236}>
            <Row gap={2}>
              <Text ref={self.timerTitle} role="light" />
              <Text name="timer" ref={self.timer} role="light" color={COLOR.gold} />
            </Row>
          </Plate>
        </node>
        <node name="sky" height={540} pin={{ top: 0 }}>
          <BossName ref={self.bossName} x={-304} y={226} />
          <Help msgId={RANK_RULES} x={288} y={230} />
          <Medallion name="btnDesc" icon="search" text="首领介绍" x={-268} y={136} onTap={self.describe} />
          <Medallion name="btnRank" icon="rank" text="伤害排行" x={268} y={136} onTap={self.showRank} />
          <Medallion name="btnReward" icon="prize" text="挑战奖励" x={268} y={26} onTap={self.showReward}>
            <Text name="lblAwardCount" ref={self.lblAwardCount} role="count" fontSize={18} color="#7dff8a" y={-68} />
          </Medallion>
        </node>
      </Picture>
      <Card size={[652, 116]}>
        <Text role="heading" text="我的排名" x={-240} />
        <node name="notRanked" node={self.notRanked}>
          <Text role="heading" text="未上榜" fontSize={34} color={COLOR.caption} x={-100} />
          <Text role="caption" text="以本期单次最高伤害排名" fontSize={22} x={150} />
        </node>
        <node name="myRank" node={self.myRank} active={false}>
          <sprite src={art('medal-red')} size={[86, 86]} x={-116} />
          <Text ref={self.rankNumber} role="count" fontSize={36} color={COLOR.gold} size={[60, 46]} x={-116} />
          <Column x={128} width={360} align="start" gap={10}>
            <Rich ref={self.bestDamage} fontSize={24} align="left" />
            <Rich ref={self.nextRank} align="left" />
          </Column>
        </node>
      </Card>
      <node name="times" size={[652, 54]}>
        <Row name="awakeTips" node={self.awakeTips} gap={8}>
          <Text role="name" color={COLOR.text} text="挑战次数：" />
          <Text name="lblFightCount" ref={self.lblFightCount} role="number" fontSize={24} />
          <Text ref={self.lblReset} role="caption" fontSize={20} />
        </Row>
      </node>
      <node name="foot" size={[652, 110]}>
        <Btn name="btnLineUp" tone="jade" text="阵容设置" width={164} x={-236} onTap={self.showLineUp} />
        <Btn name="btnFight" node={self.btnFight} form="l" text="挑战" onTap={self.challenge} />
        <Text node={self.sleepText} role="name" fontSize={26} text="BOSS尚在沉睡，无法挑战" x={80} active={false} />
        <Btn
          name="btnSweep"
          node={self.btnSweep}
          tone="jade"
          text="扫荡"
          width={164}
          x={236}
          active={false}
          onTap={self.sweep}
        />
      </node>
    </BigPage>
  </node>
));
