/*
 * Lays out the popup that lists what automatic melting has yielded since login, with a text for
 * the empty case and a closing button.
 */
import { Btn, Card, Scroll, Strip, Text, view } from '#kit';
import { Popup } from '#prefab/com/popup';
import { SmtRwd } from '#s/m/bag/v/smelt/SmtRwd';

/**
 * The inactive strip itemMd lies outside the scroll's content, so it takes no room there. Its icon
 * and label are marked by name alone, without refs.
 */
export default view(SmtRwd, (self) => (
  <Popup self={self} name="SmtRwd" size={[560, 460]} title="熔炼收益">
    <Text role="caption" text="本次登录以来自动熔炼所得" />
    <node name="gains" size={[490, 230]}>
      <Scroll content={self.contet} size={[490, 230]} inset={10} ground={<Card deep />} />
      <Text name="nEmpty" node={self.nEmpty} text="暂无收益" />
      <Strip name="row" node={self.itemMd} size={[450, 50]} active={false}>
        <sprite name="iIcon" size={[34, 34]} x={-110} />
        <Text name="tName" role="name" align="left" x={-80} />
      </Strip>
    </node>
    <Btn name="close1" text="确定" leaves onTap={self.colse} />
  </Popup>
));
