/*
 * Presents one prize at a time on a pedestal, with arrows to turn to its neighbours and a row of
 * items below.
 */
import { ArrowBtn, art, Card, Picture, Scroll, view } from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { Popup } from '#prefab/com/popup';
import { Help } from '#prefab/com/widgets';
import { ZSZZ_RULES } from '#s/m/newAct/zszz/ids';
import { ZSPrize } from '#s/m/newAct/zszz/v/ZSPrize';

/**
 * NodeAnim is an empty node just above the pedestal for self to fill. SvPrize lies in a horizontal
 * scroll, so its items may take more than the 580 of width.
 */
export default view(ZSPrize, (self) => (
  <Popup self={self} name="ZSPrize" size={[640, 760]} title="赛季珍藏">
    <Picture src="i/com/vista/moon" size={[580, 460]}>
      <sprite src={art('pedestal')} y={-140} />
      <node name="NodeAnim" node={self.NodeAnim} y={-120} />
      <ArrowBtn to="left" node={self.BtnL} x={-240} onTap={self.turnL} />
      <ArrowBtn to="right" node={self.BtnR} x={240} onTap={self.turnR} />
      <Help msgId={ZSZZ_RULES.prizes} x={254} y={194} />
    </Picture>
    <Scroll horizontal size={[580, 130]} inset={10} ground={<Card deep />}>
      <ItemRow node={self.SvPrize} side={98} />
    </Scroll>
  </Popup>
));
