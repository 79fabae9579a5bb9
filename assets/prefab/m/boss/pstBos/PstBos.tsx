import { prefab } from '#engine/markup';
import { art, Badge, Btn, Card, COLOR, Picture, Plate, Rich, RoundBtn, Row, Text, view } from '#kit';
import { Help } from '#prefab/com/widgets';
import { RewardCard } from '#prefab/m/boss/com/stage';
import { SubPage } from '#prefab/m/boss/parts';
import { Medal } from '#prefab/m/guanKa/GuanKa';
import { BOUNTY_RULES } from '#s/m/boss/pstBos/ids';
import { PstBos } from '#s/m/boss/pstBos/v/PstBos';

const word = { role: 'name', color: COLOR.text } as const;

export default view(
  PstBos,
  (self) => (
    <node name="PstBos">
      <SubPage grows="grades rewards" most={76}>
        <Picture ref={self.PrzQ} height={330}>
          <node name="ground" height={330} pin={{ bottom: 0 }}>
            <Plate solid size={[280, 48]} x={-174} y={-128}>
              <Text name="bosName" ref={self.bosName} role="count" fontSize={28} size={[256, 40]} />
            </Plate>
            <Plate solid size={[220, 40]} x={204} y={-132} active={false}>
              <Text role="light" text="剩余时间" x={-46} />
              <Text name="XS_Time" ref={self.XS_Time} role="count" fontSize={23} color="#7dff8a" x={56} />
            </Plate>
          </node>
          <node name="sky" height={330} pin={{ top: 0 }}>
            <Help name="BT_SM" msgId={BOUNTY_RULES} x={-288} y={128} />
          </node>
        </Picture>
        <Card deep name="grades" size={[652, 276]}>
          <Row name="Lyt" y={60} gap={22}>
            {[0, 1, 2, 3, 4].map((at) => (
              <node name={`quality${at + 1}`} node={self.BosList[at]} size={[102, 136]}>
                <sprite name="cell" src={art(`cell-${at + 1}`)} size={[102, 102]} y={16} />
                <sprite name="face" size={[86, 86]} y={16} />
                <sprite name="chosen" src={art('cell-chosen')} size={[102, 102]} y={16} active={false} />
                <Text name="name" role="heading" fontSize={25} y={-52} />
              </node>
            ))}
          </Row>
          <Row y={-50} gap={26}>
            <Btn name="BT_MF" tone="jade" text="免费刷新" onTap={self.refreshFree} />
            <Btn name="BT_TP" tone="jade" text="提升品质" onTap={self.raiseOne} />
            <Btn name="BT_OKey" tone="jade" text="一键传说" onTap={self.raiseToTop} />
          </Row>
          <Text text="免费次数" x={-226} y={-106} />
          <Rich name="Ric_Cot" ref={self.Ric_Cot} align="left" x={-174} y={-106} />
          <node name="recovery" x={-116} y={-106} active={false}>
            <Text name="lbl_Revert" ref={self.lbl_Revert} role="number" align="left" />
            <Text role="caption" text="后恢复1次" fontSize={20} align="left" x={64} />
          </node>
        </Card>
        <RewardCard name="rewards" title="悬赏奖励" cells={self.PrzCnt} />
        <node name="counts" size={[652, 50]}>
          <Row x={-160} gap={6}>
            <Text {...word} text="击杀积分：" />
            <Text name="JF_Cot" ref={self.JF_Cot} role="number" fontSize={24} />
          </Row>
          <Row x={160} gap={4}>
            <Text {...word} text="讨伐次数：" />
            <Text name="TF_Cot" ref={self.TF_Cot} role="number" fontSize={24} />
            <RoundBtn name="Bt_J" kind="plus" onTap={self.buy} />
          </Row>
        </node>
        <node name="foot" size={[652, 120]}>
          <Medal name="BT_JF" node={self.BT_JF} icon="prize" text="积分奖励" x={-250} onTap={self.showScoreRewards}>
            <Badge name="redDot" x={32} y={36} active={false} />
          </Medal>
          <Btn name="BT_XS" node={self.BT_XS} form="l" text="接取悬赏" onTap={self.accept} />
          <Btn name="BT_GO" node={self.BT_GO} form="l" text="前往讨伐" active={false} onTap={self.go} />
          <Badge name="redDot" node={self.redDot} x={104} y={28} active={false} />
          <Btn
            name="FQ_Task"
            node={self.FQ_Task}
            tone="paper"
            form="s"
            text="放弃悬赏"
            width={132}
            x={250}
            onTap={self.giveUp}
          />
        </node>
      </SubPage>
    </node>
  ),
  { cell: prefab('p/com/prop/BosRwd') },
);
