import { Btn, Card, COLOR, Heading, Plate, Rich, Row, Scroll, Text, view } from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { Popup } from '#prefab/com/popup';
import { SYAltr } from '#s/m/newAct/shenYu/v/altar/SYAltr';
import { GuardianStage, HealthBar, StrengthHint } from '../guardian';

export default view(SYAltr, (self) => (
  <Popup self={self} name="SYAltr" size={[650, 850]} title="神坛" label={{ ref: self.title }} gap={8}>
    <GuardianStage self={self} src="i/com/vista/jade" width={590} height={330}>
      <Plate name="holderBox" node={self.holderBox} solid size={[330, 62]} x={-110} y={-126} active={false}>
        <Text ref={self.holderName} role="light" fontSize={21} size={[310, 28]} y={13} />
        <Text ref={self.holderSide} role="count" fontSize={18} color={COLOR.gold} size={[310, 26]} y={-14} />
      </Plate>
    </GuardianStage>
    <node name="health" node={self.healthNode} size={[560, 30]}>
      <HealthBar self={self} width={560} />
    </node>
    <StrengthHint self={self} />
    <Card size={[590, 128]}>
      <sprite ref={self.itemIcon} size={[58, 58]} x={-252} y={28} />
      <Text ref={self.itemName} role="name" align="left" x={-212} y={44} />
      <Rich ref={self.yields} fontSize={20} align="left" x={-212} y={14} />
      <sprite ref={self.partnerIcon} size={[52, 52]} x={-252} y={-30} />
      <Rich ref={self.partnerText} fontSize={18} align="left" width={490} x={-212} y={-30} />
    </Card>
    <Heading text="概率获得" />
    <Scroll horizontal centred size={[590, 92]}>
      <ItemRow node={self.prizes} side={86} gap={20} />
    </Scroll>
    <Row height={76} gap={24}>
      <Btn name="BtnShare" node={self.btnShare} tone="jade" text="分享" onTap={self.share} />
      <Btn
        name="BtnAttack"
        node={self.btnAttack}
        form="l"
        text="进攻"
        label={{ ref: self.attackText }}
        onTap={self.attack}
      />
    </Row>
  </Popup>
));
