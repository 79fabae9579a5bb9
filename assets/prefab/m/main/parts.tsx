/** The pieces that the layouts of the main screen share. */
import type { Sprite } from '#engine';
import type { NodeProps, Settings } from '#engine/markup';
import { art, place, type Tappable, Text, type TextProps, tappable, use } from '#kit';
import type { MedalIcon } from '#look/icons/functions.list';
import { autoWiget } from '#m/cmp/autoWiget';
import { LoadTexture } from '#m/cmp/LoadTexture';
import { LockMark } from '#s/com/LockMark';
import { FunPos } from '#s/m/funOpn/FunPos';
import { TopBtn } from '#s/m/main/com/TopBtn';
import type { LobbySlot } from '#s/m/main/functionIds';

const KEYPAD = { topLeft: 7, top: 8, topRight: 9, bottomLeft: 1, bottom: 2, bottomRight: 3 };

/** The medallions' distance from the centre line, and from one another. */
export const COLUMN = { x: 310, pitch: 104 };
/** The upper edge of the bottom menu, and the line of the stage emblem above it. */
export const MENU_TOP = -480;
export const STAGE_Y = -328;

/** For `with`: the node moves with that edge or corner of the screen, clear of a notch or a home bar. */
export function edge(side: keyof typeof KEYPAD) {
  const align = KEYPAD[side];
  return use(autoWiget, { align, notch: align >= KEYPAD.topLeft, bottom: align <= KEYPAD.bottomRight });
}

/** Its children have the coordinates of the design screen, and move with the edge. */
export function Edge({ side, ...props }: NodeProps & { side: keyof typeof KEYPAD }) {
  return place(<node name={side} {...props} />, { with: [edge(side)] });
}

/** For `with`: the control stands for that slot of the lobby. */
export const inSlot = (slot: LobbySlot) => [use(FunPos, { PosId: slot }), use(TopBtn, { typePos: slot })];

export function Caption(props: TextProps) {
  return <Text role="count" color="#fff6dc" outline={['#3a1a0c', 2.6]} {...props} />;
}

export function Lock(props: NodeProps) {
  return <sprite name="lock" src={art('lock')} scale={0.62} active={false} {...props} />;
}

type MedallionProps = NodeProps & Tappable & { icon?: MedalIcon; text?: string; functionId?: number };

/** A round entrance with its name below. With a `functionId` it bears a lock while that is closed. */
export function Medallion({ icon, text, functionId, onTap, children, ...props }: MedallionProps) {
  // Most are hidden from a new player, who should not wait for their pictures.
  const picture = icon ? use(LoadTexture, { SpriteName: `i/com/medal/${icon}` }) : undefined;
  const medallion = (
    <node name="medallion" size={[88, 92]} with={[functionId ? use(LockMark, { functionId }) : undefined]}>
      <sprite name="icon" size={[74, 74]} with={[picture]} />
      <Caption text={text} y={-42} zIndex={1} />
      {functionId !== undefined && <Lock x={-27} y={24} />}
      {children}
    </node>
  );
  return tappable(place(medallion, props), { onTap });
}

export const ENTRANCE = [76, 104] as const;

type EntranceProps = NodeProps & { icon?: Settings<Sprite>['ref']; label?: TextProps['ref'] };

/** The smaller medallion of the activity areas, with room for a countdown below its name. */
export function EntranceFace({ icon, label, children, ...props }: EntranceProps) {
  return (
    <node size={ENTRANCE} {...props}>
      <sprite name="icon" ref={icon} size={[68, 68]} y={15} />
      <Caption ref={label} fontSize={17} size={[78, 26]} y={-21} />
      {children}
    </node>
  );
}
