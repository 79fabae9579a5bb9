import { BigPage, Btn, Card, Picture, Plate, Ribbon, Text, view } from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { Stand, Vacant } from '#prefab/m/arena/parts';
import { Dot } from '#prefab/m/redDot/RedDot';
import { IconBtn } from '#prefab/m/sect/com/famParts';
import { KFWZ } from '#s/m/arena/v/king/KFWZ';
import { RId } from '#s/m/redDot/RId';

export default view(
  KFWZ,
  (self) => (
    <BigPage name="KFWZ" grows="picture">
      <Picture src="i/m/sect/fam/top_honour" size={[652, 840]}>
        <node pin={{ top: 0 }}>
          <Ribbon text="最强王者" y={-64} />
          <IconBtn name="ranking" src="i/m/arena/ranking" text="当前排行" onTap={self.openRanking} x={266} y={-68} />
          <IconBtn name="week" src="i/m/arena/prizes" text="周榜奖励" onTap={self.openWeek} x={266} y={-182} />
        </node>
        <Stand figure={self.figure} y={-220} scale={1.6}>
          <Vacant node={self.vacant} />
        </Stand>
        <Plate solid size={[320, 52]} y={-310}>
          <Text ref={self.nick} role="title" fontFamily="serif" fontSize={28} text="虚位以待" />
        </Plate>
      </Picture>
      <Card deep size={[652, 140]}>
        <Text role="heading" text="膜拜奖励" x={-230} />
        <ItemRow node={self.reward} side={98} x={-90} />
        <Btn name="worship" node={self.btnWorship} form="l" text="膜拜" onTap={self.worship} x={176}>
          <Dot id={RId.Arena_WZZB_Mobai} x={104} y={28} />
        </Btn>
      </Card>
    </BigPage>
  ),
  { BtnStrs: '王者殿堂' },
);
