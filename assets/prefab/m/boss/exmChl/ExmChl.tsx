import {
  art,
  Badge,
  Bar,
  BigPage,
  Btn,
  Card,
  COLOR,
  Picture,
  Plate,
  Rich,
  RoundBtn,
  Row,
  Text,
  tappable,
  view,
} from '#kit';
import { Head, Help } from '#prefab/com/widgets';
import { BossName, Dais } from '#prefab/m/boss/com/stage';
import { Medallion } from '#prefab/m/main/parts';
import { ExtremeText } from '#s/m/boss/exmChl/ids';
import { ExmChl } from '#s/m/boss/exmChl/v/ExmChl';

const word = { role: 'name', color: COLOR.text } as const;

export default view(ExmChl, (self) => (
  <node name="ExmChl">
    <BigPage grows="picture" gap={10}>
      <Picture src="i/m/boss/exmChl/top" height={630}>
        <node name="ground" height={630} pin={{ bottom: 0 }}>
          <Dais figure={self.figure} y={-118} scale={1.15} />
          <sprite
            name="passed"
            node={self.passedMark}
            src={art('seal-passed')}
            x={-200}
            y={-130}
            scale={1.3}
            active={false}
          />
          <node name="opened" node={self.openedBox}>
            <Text name="layer" ref={self.layer} role="title" fontSize={36} x={-244} y={-234} />
            <Bar ref={self.hpBar} tone="red" size={[460, 30]} x={70} y={-234} label={{ ref: self.hpText }} />
            <Plate solid size={[420, 40]} y={-282}>
              <Row gap={4}>
                <Text role="light" text="距离结束：" />
                <Text ref={self.endTime} role="light" color={COLOR.gold} />
              </Row>
            </Plate>
          </node>
          <Plate name="closed" node={self.closedBox} solid size={[420, 48]} y={-272} active={false}>
            <Row gap={4}>
              <Text role="light" text="距离开启：" fontSize={24} />
              <Text ref={self.openTime} role="light" fontSize={24} color={COLOR.gold} />
            </Row>
          </Plate>
        </node>
        <node name="sky" height={630} pin={{ top: 0 }}>
          <BossName ref={self.bossName} x={-304} y={272} />
          <Help msgId={ExtremeText.rules} x={288} y={276} />
          {tappable(
            <Plate name="leader" solid size={[262, 76]} x={-180} y={196}>
              <Head ref={self.leaderHead} side={62} x={-92} />
              <Text role="light" text="伤害第一" fontSize={19} color={COLOR.gold} align="left" x={-52} y={15} />
              <Text ref={self.leaderName} role="light" fontSize={19} align="left" size={[174, 26]} x={-52} y={-14} />
            </Plate>,
            { onTap: self.showLeaderCard },
          )}
          <Medallion name="btnRank" icon="rank" text="排行榜" x={268} y={190} onTap={self.showRanks} />
          <Medallion name="btnPreview" icon="prize" text="通关奖励" x={268} y={86} onTap={self.showPreview} />
          <Medallion
            name="btnSect"
            node={self.btnSect}
            icon="sect"
            text="仙宗奖励"
            x={268}
            y={-18}
            onTap={self.showSectRewards}
          />
        </node>
      </Picture>
      <Card size={[652, 170]}>
        <Text ref={self.rewardTitle} role="heading" x={-246} />
        <Row node={self.rewards} anchor={[0, 0.5]} x={-170} y={6} gap={16} />
      </Card>
      <node name="times" size={[652, 56]}>
        <Row node={self.countLine} gap={4}>
          <Text {...word} text="挑战次数：" />
          <Text name="count" ref={self.count} role="number" fontSize={24} />
          <RoundBtn name="btnAdd" kind="plus" onTap={self.buy} />
          <Text ref={self.recovery} role="caption" fontSize={20} />
        </Row>
      </node>
      <node name="foot" size={[652, 110]}>
        <Btn name="btnFight" node={self.btnFight} form="l" text="前往挑战" onTap={self.challenge} />
        <Btn
          name="notYet"
          node={self.notYet}
          form="l"
          tone="off"
          text="尚未开启"
          active={false}
          onTap={self.challenge}
        />
        <Btn name="btnClaim" node={self.btnClaim} form="l" text="领取奖励" active={false} onTap={self.claim}>
          <Badge x={104} y={28} />
        </Btn>
        <Rich name="claimText" ref={self.claimText} x={-226} />
        <sprite name="allClaimed" node={self.allClaimed} src={art('seal-claimed')} active={false} />
        <node name="power" x={228}>
          <Text role="caption" text="推荐战力" fontSize={20} y={16} />
          <Text ref={self.power} role="number" fontSize={24} y={-14} />
        </node>
      </node>
    </BigPage>
  </node>
));
