/*
 * Presents a gained look on the rays of Celebration, with title, name and caption bound to DeSGet
 * and a row of prizes beneath. Anim comes after the dais, so the figure is drawn in front of it. A
 * tap on the veil runs closeUI.
 */
import { art, CloseHint, Ribbon, Text, view } from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { DeSGet } from '#s/m/grade/v/get/DeSGet';
import { Celebration } from '../celebration';

export default view(DeSGet, (self) => (
  <Celebration name="DeSGet" onTap={self.closeUI}>
    <Ribbon y={380} scale={1.25} label={{ ref: self.title }} />
    <sprite src={art('dais')} y={-84} />
    <node name="Anim" node={self.Anim} y={-70} />
    <Text name="lookName" ref={self.lookName} role="title" y={-196} />
    <Text name="caption" ref={self.caption} role="light" fontSize={24} y={-256} />
    <ItemRow node={self.prizes} side={92} onDark y={-332} />
    <CloseHint y={-430} />
  </Celebration>
));
