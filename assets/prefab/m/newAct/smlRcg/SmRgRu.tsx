import { art, Badge, Bar, BIG, BigPage, Btn, Column, Plate, Rich, Row, Text, tappable, view } from '#kit';
import { ActivityHead } from '#prefab/com/activity';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { RollingLog } from '#prefab/com/widget/prizeCells';
import { SmRgRu } from '#s/m/newAct/smlRcg/v/SmRgRu';
import { SkipCheck } from '../fndBao/com/hunt';

/** Clockwise around a square of four by four, from its upper left corner. */
const STEP = 138;
const RING = Array.from({ length: 12 }, (_, at) => {
  const side = Math.floor(at / 3);
  const along = at % 3;
  const [x, y] = [along - 1.5, 1.5];
  return [
    [x, y],
    [y, -x],
    [-x, -y],
    [-y, x],
  ][side].map((steps) => steps * STEP);
});

export default view(SmRgRu, (self) => (
  <BigPage name="SmRgRu" grows="head" gap={8}>
    <ActivityHead time="none" ref={self.head} src="i/com/vista/autumn" size={[BIG.width, 660]}>
      {RING.map(([x, y], at) => (
        <node name={`NodeProp${at + 1}`} size={[104, 104]} x={x} y={y - 16}>
          <ItemCell node={self.slots[at]} side={104} />
          <node name="light" node={self.nde_itms[at]} zIndex={2} active={false}>
            <sprite src={art('glow')} color="#fff6a8" size={[230, 230]} opacity={150} />
            <sprite src={art('cell-chosen')} size={[122, 122]} />
          </node>
          <node name="shine" node={self.shines[at]} zIndex={1} />
        </node>
      ))}
      <Plate solid size={[262, 250]} y={-16}>
        <Column gap={10} size={[250, 240]} justify="center">
          <Rich ref={self.lbl_count} role="light" fontSize={21} />
          <Btn name="btn_one" tone="jade" text="抽1次" width={180} onTap={self.turnOnce}>
            <Badge name="RedDot" node={self.redOne} x={78} y={24} active={false} />
          </Btn>
          <Btn name="btn_ten" text="抽10次" width={180} onTap={self.turnTenTimes}>
            <Badge name="RedDot" node={self.redTen} x={78} y={24} active={false} />
          </Btn>
          <Text ref={self.lbl_cDesc} role="light" fontSize={17} />
        </Column>
      </Plate>
    </ActivityHead>
    <Row gap={14} height={46}>
      <SkipCheck name="tog_skip" />
      <Btn name="btn_proP" form="s" tone="jade" text="概率" width={110} onTap={self.showOdds} />
      <Btn name="btn_myRec" form="s" tone="paper" text="我的记录" width={130} onTap={self.showOwnLog} />
    </Row>
    <node name="wealth" size={[BIG.width, 108]}>
      <Rich ref={self.lbl_desc} fontSize={20} y={36} />
      <Text text="财富值" role="heading" x={-270} y={-14} />
      <Bar ref={self.pro_gift} tone="amber" width={420} x={-4} y={-14} label={{ ref: self.lbl_prog }} />
      {tappable(
        <node name="btn_gift" size={[84, 84]} x={272} y={-8}>
          <sprite src="i/m/newAct/smlRcg/wealth" size={[80, 80]} />
          <Badge name="RedDot" node={self.redGift} x={32} y={30} active={false} />
        </node>,
        { onTap: self.showRewards },
      )}
    </node>
    <Plate solid size={[BIG.width - 8, 128]}>
      <RollingLog ref={self.nde_cent} size={[610, 112]} line={{ lineHeight: 28 }} />
    </Plate>
  </BigPage>
));
