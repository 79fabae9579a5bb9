import { BIG, BigPage, Picture, Row, view } from '#kit';
import { SvpGft } from '#s/m/newAct/gftAct/v/sale/SvpGft';
import { SvpItm } from '#s/m/newAct/gftAct/v/sale/SvpItm';
import { Billboard } from './head';
import { SaleCard, WholePack } from './sale';

const TIERS = [5, 6, 8];

export default view(SvpGft, (self) => (
  <BigPage name="SvpGft" grows="picture">
    <Picture src="i/com/top/abyss" size={[BIG.width, 260]}>
      <Billboard title="至尊礼包" line="SVIP专享，每日可购" icon={503} />
    </Picture>
    <Row height={544}>
      {TIERS.map((tier, index) => (
        <SaleCard of={SvpItm} name={`gift${index}`} node={self.libao[index]} tier={tier} />
      ))}
    </Row>
    <WholePack of={SvpItm} node={self.whole}>
      <sprite name="payBtnBg" ref={self.payBtnBg} x={-110} y={-26} />
    </WholePack>
  </BigPage>
));
