/*
 * Shows the arena rankings in a dialog, with personal and family standings behind two tabs. A tab
 * change goes to `choose`, and the list fills its rows through `renderRow`.
 */
import { Card, DialogPage, Rich, Row, Tabs, Text, view } from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { FamRnk } from '#s/m/sect/famCpt/v/FamRnk';
import { FmRkIt } from '#s/m/sect/famCpt/v/FmRkIt';
import { WellList } from '../com/famParts';

/**
 * Medal and place number are centred on the same x of -244, so they occupy one spot at the row's
 * left end.
 */
const row = view(FmRkIt, (self) => (
  <Card name="FmRkIt" size={[574, 116]}>
    <sprite ref={self.medal} size={[56, 56]} x={-244} />
    <Text ref={self.place} role="heading" fontFamily="serif" x={-244} />
    <Text ref={self.holder} role="name" align="left" size={[260, 30]} x={-196} y={16} />
    <Text ref={self.score} fontSize={20} align="left" x={-196} y={-18} />
    <ItemRow node={self.prizes} side={76} x={180} />
  </Card>
));

/**
 * The player's own rank and score stay outside the list, so they remain in view while the rows
 * scroll.
 */
export default view(FamRnk, (self) => (
  <DialogPage name="FamRnk" size={[650, 882]}>
    <Tabs texts={['个人排名', '家族排名']} tabWidth={170} onChange={self.choose} />
    <WellList ref={self.list} render={self.renderRow} item={row} size={[590, 640]} />
    <Row gap={60}>
      <Text ref={self.ownRank} role="name" />
      <Text ref={self.ownScore} role="name" />
    </Row>
    <Rich ref={self.note} role="caption" fontSize={20} />
  </DialogPage>
));
