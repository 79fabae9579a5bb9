import { BIG, BigPage, Btn, Picture, Text, VirtualList, view } from '#kit';
import { OneSal } from '#s/m/newAct/gftAct/v/sale/OneSal';
import { SalItm } from '#s/m/newAct/gftAct/v/sale/SalItm';
import { SaleRow, WholePack } from './sale';

export default view(OneSal, (self) => (
  <BigPage name="OneSal" grows="gifts">
    <Picture src="i/m/newAct/banner/day-gift" size={[BIG.width, 240]}>
      <Btn
        name="daily"
        node={self.btnDaily}
        tone="red"
        form="s"
        width={150}
        label={{ ref: self.dailyName }}
        pin={{ left: 14, top: 10 }}
        onTap={self.openDaily}
      />
    </Picture>
    <VirtualList
      name="gifts"
      ref={self.gifts}
      render={self.renderGift}
      item={<SaleRow of={SalItm} />}
      stretch={0.35}
      size={[BIG.width, 552]}
    />
    <WholePack of={SalItm} node={self.whole}>
      <Text text="一次买下今日全部礼包，每日0点刷新" width={380} align="left" x={-296} y={-22} />
    </WholePack>
  </BigPage>
));
