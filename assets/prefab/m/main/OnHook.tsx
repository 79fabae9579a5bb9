import { Mask } from '#engine';
import { Bar, BigPage, Btn, Card, COLOR, Heading, Picture, Plate, Rich, Row, Strip, Text, use, view } from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { Help } from '#prefab/com/widgets';
import { Medal } from '#prefab/m/guanKa/GuanKa';
import { Dot } from '#prefab/m/redDot/RedDot';
import { RId } from '#s/m/redDot/RId';
import { HookAni } from '#s/m/stage/v/HookAni';
import { OnHook } from '#s/m/stage/v/OnHook';

const RULES = 20058;
const TILE = 580;

const scene = view(
  HookAni,
  (self) => (
    <node name="aniNd" size={[640, 276]} pin={{ bottom: 6 }} with={[use(Mask)]}>
      <node name="mapbg" node={self.mapbg} y={-84}>
        {[0, 1, 2].map((index) => (
          <sprite src="i/m/guanKa/road" size={[TILE + 1, 110]} x={index * TILE - 30} />
        ))}
      </node>
      <node name="track" y={-54}>
        <node name="moster" node={self.moster} />
        <node name="nomlNd" node={self.nomlNd} x={-130} y={-40} />
        <node name="fighNd" node={self.fighNd} x={-130} y={-40} />
      </node>
    </node>
  ),
  { movex: 6, moveln: TILE },
);

export default view(OnHook, (self) => (
  <BigPage name="OnHook" grows="picture gains quick">
    <Picture ref={self.scenery}>
      {scene}
      <node name="sky" height={288} pin={{ top: 0 }}>
        <Text ref={self.place} role="title" fontFamily="serif" fontSize={30} align="left" x={-306} y={108} />
        <Help name="btnHlp" msgId={RULES} x={290} y={108} />
      </node>
    </Picture>
    <Row>
      {(
        [
          ['银两', 3, self.goldRt],
          ['经验', 4, self.expRt],
        ] as const
      ).map(([name, item, rate]) => (
        <Strip size={[322, 40]}>
          <sprite src={`i/m/bag/itIcon/${item}_h`} x={-132} />
          <Text text={`${name}效率`} align="left" x={-108} />
          <Text ref={rate} role="number" align="right" x={148} />
        </Strip>
      ))}
    </Row>
    <Heading text="挂机收益" />
    <Card deep name="gains" height={290}>
      <Row y={108}>
        <Text text="挂机时长" />
        <Bar ref={self.timeBar} size={[440, 28]} label={{ ref: self.timeLb }} />
      </Row>
      <Row name="awdNd" node={self.awdNd} gap={28} y={22}>
        {[0, 1, 2].map((index) => (
          <ItemCell name={`cell${index}`} ref={self.cells[index]} />
        ))}
      </Row>
      <Text name="noRewd" node={self.noRewd} role="caption" fontSize={24} text="收益正在积累，稍后再来看看吧" y={-20} />
      <Btn name="BtnInc" node={self.BtnInc} form="l" text="领取收益" y={-88} onTap={self.collect} />
      <Medal name="btnGuad" icon="ally" text="守护灵" x={256} y={-78} onTap={self.openGuard} />
      <Row name="homecoming" x={-228} y={-88}>
        <Text text="回归加成" fontSize={20} />
        <Text ref={self.hgGJSY} role="number" />
      </Row>
    </Card>
    <Heading text="快速挂机" />
    <Card name="quick" height={240}>
      <Plate solid size={[600, 56]} y={72}>
        <Rich name="tipRt" ref={self.tipRt} role="light" fontSize={24} />
        <Rich name="tipLb" ref={self.tipLb} role="light" fontSize={24} active={false} />
      </Plate>
      <Btn name="btnGet" node={self.btnGet} tone="jade" text="免费获取" label={{ ref: self.getText }} y={-4}>
        <Dot id={RId.OnHook_Btn} x={80} y={24} />
      </Btn>
      <Row y={-58} gap={2}>
        <Text text="今日剩余：" />
        <Text ref={self.buyNum} role="number" />
      </Row>
      <Row name="vipHint" node={self.vipHint} y={-90} gap={2} active={false}>
        <Text ref={self.vipNum} role="number" fontSize={19} color={COLOR.red} />
        <Text role="caption" text="每日可多获取" />
        <Text ref={self.vipBuy} role="number" fontSize={19} />
      </Row>
    </Card>
  </BigPage>
));
