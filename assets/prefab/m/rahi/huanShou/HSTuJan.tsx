/*
 * Shows the codex as a two-lane list of beast cards under a total power and a help button. The
 * page belongs to `HSTuJan`, while a card is a view of its own bound to `HSTJItem`, so a card
 * keeps its own fields and tap handler.
 */
import { art, Badge, BigPage, Card, Plate, RoundBtn, Text, tappable, VirtualList, view } from '#kit';
import { StarRow } from '#prefab/com/skinParts';
import { Power } from '#prefab/com/widgets';
import { HSTJItem } from '#s/m/rahi/huanshou/v/codex/HSTJItem';
import { HSTuJan } from '#s/m/rahi/huanshou/v/codex/HSTuJan';

/**
 * Shared by the picture and its shade, so the shade covers it exactly. In the 302 by 440 frame,
 * raised by 19, it leaves 12 at the sides and top and 50 below for the power.
 */
const PICTURE = [278, 378] as const;

/**
 * Later siblings are drawn on top: the name, stars and power come after `nMask`, so they stay
 * bright on a beast that is not owned.
 */
const card = view(HSTJItem, (self) =>
  tappable(
    <node size={[302, 440]}>
      <sprite ref={self.iFrame} size={[302, 440]} />
      <sprite ref={self.iPicture} size={PICTURE} y={19} />
      <node node={self.nMask} y={19}>
        <sprite src={art('white')} color="#071820" size={PICTURE} opacity={130} />
        <Plate solid size={[130, 44]} y={-150}>
          <Text text="未拥有" role="light" fontSize={24} />
        </Plate>
      </node>
      <Plate solid size={[48, 150]} x={-108} y={126}>
        <Text ref={self.tName} role="title" fontSize={30} lineHeight={33} />
      </Plate>
      <StarRow node={self.nStars} y={-142} />
      <Plate solid size={[278, 38]} y={-190}>
        <Text ref={self.tFv} role="count" color="#ffd877" fontSize={22} />
      </Plate>
      <Badge node={self.red} x={138} y={206} />
    </node>,
    { onTap: self.onTap },
  ),
);

/**
 * Two cards of 302 take 604 of the 652, which leaves 48 for padding, inset and the space between.
 */
export default view(HSTuJan, (self) => (
  <BigPage name="HSTuJan" grows="list" gap={8}>
    <node size={[652, 64]}>
      <Power ref={self.power} />
      <RoundBtn kind="help" x={296} onTap={self.onHelp} />
    </node>
    <VirtualList
      ref={self.list}
      render={self.renderCard}
      item={card}
      lanes={2}
      gap={12}
      padding={8}
      inset={8}
      ground={<Card deep />}
      size={[652, 928]}
    />
  </BigPage>
));
