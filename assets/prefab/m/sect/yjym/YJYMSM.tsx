/*
 * Shows a popup with scrolling help and a row of rewards. The title is a first text, which the
 * component can replace through lbl_Title.
 */
import { Card, Rich, Scroll, view } from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { Popup } from '#prefab/com/popup';
import { YJYMSM } from '#s/m/sect/yjym/v/YJYMSM';

export default view(YJYMSM, (self) => (
  <Popup self={self} name="YJYMSM" size={[640, 610]} title="异界妖门玩法说明" label={{ ref: self.lbl_Title }} gap={14}>
    <Scroll size={[576, 370]} ground={<Card deep />} inset={10} padding={14}>
      <Rich ref={self.lbl_Help} width={520} align="left" />
    </Scroll>
    <ItemRow node={self.nde_reward} side={84} gap={14} />
  </Popup>
));
