import { BlockTouches, Mask } from '#engine';
import { art, BIG, BigPage, Btn, COLOR, Gap, Picture, Plate, place, RoundBtn, Row, Text, use, view } from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { FndXan } from '#s/m/newAct/fndBao/v/draw/FndXan';
import { ItmXB } from '#s/m/newAct/fndBao/v/draw/ItmXB';
import { SkipCheck } from '../com/hunt';
import clouds from './ChTxXb';
import { DrawBar } from './com/FdXBtn';
import { HuntPrize } from './com/FXItem';
import altar from './ItmXB';

const STRIP = 152;

export default view(FndXan, (self) => (
  <BigPage
    name="FndXan"
    grows="stage"
    gap={6}
    over={<node name="lock" node={self.lock} size={[720, 1280]} active={false} with={[use(BlockTouches)]} />}
  >
    <Gap size={62} />
    <Picture name="stage" ref={self.scenery} src="i/com/vista/heaven" size={[BIG.width, 620]}>
      <sprite src={art('dais')} y={-200} />
      <node name="aniBox" node={self.aniBox} scale={1.6} y={-176} />
      <node name="sky" pin={{ left: 4, right: 4, top: 4, bottom: 4 }} with={[use(Mask)]}>
        {place(clouds, { node: self.clouds })}
      </node>
      {place(altar, { y: 22, with: [use(ItmXB, { ref: self.altar })] })}
      <sprite name="leftSui" ref={self.leftSui} pin={{ top: 17 }} x={-196} />
      <node name="sure" node={self.sure} size={[140, 176]} pin={{ top: 14, right: 14 }} active={false}>
        <Plate solid pin="parent" />
        <ItemCell ref={self.itemBox} side={78} y={30} />
        <Row height={26} gap={2} y={-32}>
          <Text role="light" fontSize={18} text="再抽" />
          <Text name="leftLab" ref={self.leftLab} role="count" color={COLOR.gold} />
          <Text role="light" fontSize={18} text="次" />
        </Row>
        <Text role="light" fontSize={18} text="必得大奖" y={-60} />
        <RoundBtn kind="close" name="bClose" scale={0.6} x={58} y={76} onTap={self.closeSure} />
      </node>
      <Plate solid name="dbTip" node={self.dbTip} size={[250, 42]} pin={{ top: 22 }} active={false}>
        <Text role="light" color={COLOR.gold} text="双倍时刻，奖励翻倍！" />
      </Plate>
      <Btn
        name="btnGL"
        form="s"
        tone="jade"
        width={96}
        text="概率"
        pin={{ left: 14, bottom: 14 }}
        onTap={self.showOdds}
      />
      <Btn
        name="btnLog"
        form="s"
        tone="jade"
        width={96}
        text="记录"
        pin={{ left: 118, bottom: 14 }}
        onTap={self.showLog}
      />
      <SkipCheck pin={{ right: 14, bottom: 14 }} />
    </Picture>
    <Plate solid name="strip" size={[BIG.width, STRIP]}>
      <node name="window" pin={{ left: 6, right: 6, top: 4, bottom: 4 }} with={[use(Mask)]}>
        <node x={-BIG.width / 2}>
          <node name="svCnt" node={self.svCnt} y={-4} />
        </node>
        <HuntPrize node={self.cell} active={false} />
      </node>
    </Plate>
    <DrawBar ref={self.bar} />
  </BigPage>
));
