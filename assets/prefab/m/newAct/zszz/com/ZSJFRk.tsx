/*
 * Ranks the players of the points race in a dialog, with captions above the list and the player's
 * own standing below.
 */
import { Card, DialogPage, Row, Text, VirtualList, view } from '#kit';
import { ZSJFRI } from '#s/m/newAct/zszz/v/ZSJFRI';
import { ZSJFRk } from '#s/m/newAct/zszz/v/ZSJFRk';

/**
 * The widths add up to 540, so centred columns have their middles at -215, -35, 135 and 225. The
 * row's cells use nearly the same x values.
 */
const COLUMNS = [
  ['名次', 110],
  ['玩家', 250],
  ['胜场', 90],
  ['积分', 90],
] as const;

/**
 * The sprite and the text for the rank share one spot, so self chooses between them.
 */
const row = view(ZSJFRI, (self) => (
  <Card name="ZSJFRI" size={[574, 64]}>
    <sprite ref={self.rkSp} size={[48, 48]} x={-216} />
    <Text ref={self.rkLab} size={[104, 32]} x={-216} />
    <Text ref={self.nick} size={[244, 32]} x={-36} />
    <Text ref={self.lab_sc} size={[84, 32]} x={134} />
    <Text ref={self.lab_jf} size={[84, 32]} x={224} />
  </Card>
));

export default view(ZSJFRk, (self) => (
  <DialogPage name="ZSJFRk" size={[650, 788]} gap={8}>
    <Row gap={0} height={34}>
      {COLUMNS.map(([text, width]) => (
        <Text role="caption" text={text} size={[width, 32]} />
      ))}
    </Row>
    <VirtualList
      ref={self.sv}
      render={self.renderRow}
      item={row}
      size={[590, 560]}
      gap={4}
      inset={8}
      ground={<Card deep />}
    >
      <Text node={self.empty} role="heading" text="虚位以待" active={false} />
    </VirtualList>
    <Text ref={self.own} role="number" fontSize={22} />
  </DialogPage>
));
