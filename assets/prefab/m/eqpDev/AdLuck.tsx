/*
 * Offers two luck charms to choose from, plus a button for using none.
 */
import { art, Btn, Card, DialogPage, Row, Text, tappable, view } from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { AdLuck } from '#s/m/eqpDev/v/wash/AdLuck';

/**
 * The cards are tappable but name no handler here, so AdLuck has to answer taps through entries.
 * The inUse frame matches the card's size to outline it fully.
 */
export default view(AdLuck, (self) => (
  <DialogPage size={[650, 497]} gap={20}>
    <Row gap={20}>
      {[0, 1].map((at) =>
        tappable(
          <Card name={`charm${at + 1}`} node={self.entries[at]} size={[280, 300]}>
            <ItemCell side={112} named y={58} />
            <Text name="count" role="number" y={-36} />
            <Text name="words" fontSize={20} width={244} y={-94} />
            <sprite name="inUse" src={art('cell-chosen')} size={[280, 300]}>
              <Text role="name" fontSize={19} text="使用中" x={-98} y={122} />
            </sprite>
          </Card>,
        ),
      )}
    </Row>
    <Btn name="none" tone="paper" text="不使用" onTap={self.useNone} />
  </DialogPage>
));
