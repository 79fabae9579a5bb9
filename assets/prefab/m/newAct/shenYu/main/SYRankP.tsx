import { BIG, BigPage, Card, Rich, Row, Tabs, Text, VirtualList, view } from '#kit';
import { Help } from '#prefab/com/widgets';
import row from '#prefab/m/shenYu/SYZGRI';
import { DOMAIN_RULES } from '#s/m/newAct/shenYu/ids';
import { SYRankP } from '#s/m/newAct/shenYu/v/rank/SYRankP';

const KINDS = ['1', '2', '3', '4'];

export default view(
  SYRankP,
  (self) => (
    <BigPage name="SYRankP" grows="list" gap={8}>
      <Tabs texts={KINDS} tabWidth={146} refs={KINDS.map((_, at) => self.toggles[at])} onChange={self.choose} />
      <Card height={48}>
        <Text text="排名" role="heading" fontSize={23} x={-280} />
        <Text ref={self.titleText} role="heading" fontSize={23} x={-60} />
        <Text ref={self.valueText} role="heading" fontSize={23} x={240} />
      </Card>
      <VirtualList
        ref={self.list}
        render={self.renderRow}
        item={row}
        size={[BIG.width, 740]}
        inset={8}
        ground={<Card deep />}
      />
      <Card height={70}>
        <Row height={60} gap={16}>
          <Text ref={self.myRankText} />
          <Text name="labelRnk" ref={self.labelRnk} role="number" fontSize={26} />
          <Text ref={self.myValueText} />
          <Text name="labelGong" ref={self.labelGong} role="number" fontSize={26} />
        </Row>
        <Help name="btnhelp" node={self.btnhelp} msgId={DOMAIN_RULES.ranks} x={296} />
      </Card>
      <Rich ref={self.rankEndTime} fontSize={19} />
    </BigPage>
  ),
  { BtnStrs: '战功榜,圣物精华榜', defultTitle: '神域排行', dontChangeTitleByBtn: true },
);
