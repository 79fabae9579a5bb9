/*
 * Lays out one line for a buff, with name, description and time; its width of 330 equals that of
 * the layerBuff column in Yjfx.
 */
import { Plate, Text, view } from '#kit';
import { FJDBff } from '#s/m/sect/yjfx/v/race/FJDBff';

export default view(FJDBff, (self) => (
  <Plate name="FJDBff" solid size={[330, 36]}>
    <Text ref={self.LabelName} name="LabelName" role="count" fontSize={18} align="left" x={-160} />
    <Text ref={self.LabelDesc} name="LabelDesc" role="light" fontSize={18} x={38} />
    <Text ref={self.LabelTime} name="LabelTime" role="count" fontSize={18} align="right" x={156} />
  </Plate>
));
