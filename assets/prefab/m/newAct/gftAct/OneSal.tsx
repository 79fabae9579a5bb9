import { BIG, BigPage, Btn, Picture, Text, view } from '#kit';
import { OneSal } from '#s/m/newAct/gftAct/v/sale/OneSal';
import { SalItm } from '#s/m/newAct/gftAct/v/sale/SalItm';
import { SaleRow, WholePack } from './sale';

const CHESTS = [501, 502, 503];

export default view(OneSal, (self) => (
  <BigPage name="OneSal" grows="gift0 gift1 gift2">
    <Picture src="i/m/newAct/banner/day-gift" size={[BIG.width, 240]}>
      <Btn
        name="daily"
        node={self.btnDaily}
        tone="red"
        form="s"
        width={150}
        text="七日连购"
        pin={{ left: 14, top: 10 }}
        onTap={self.openDaily}
      />
    </Picture>
    {CHESTS.map((icon, index) => (
      <SaleRow of={SalItm} name={`gift${index}`} node={self.libao[index]} icon={icon} />
    ))}
    <WholePack of={SalItm} node={self.whole}>
      <Text text="一次买下今日全部礼包，每日0点刷新" width={380} align="left" x={-296} y={-22} />
    </WholePack>
  </BigPage>
));
