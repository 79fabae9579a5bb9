/** What the pet pages share, as pieces of a layout. */
import type { NodeProps, Settings } from '#engine/markup';
import { art, Badge, place, type Tappable, Text, tappable, use } from '#kit';
import Head from '#prefab/m/com/PetHed';
import { Lock } from '#prefab/m/main/parts';
import { LockMark } from '#s/com/LockMark';
import { PetHed } from '#s/com/pet/v/PetHed';
import { PetAni } from '#s/m/pet/v/com/PetAni';
import { PetIf } from '#s/m/pet/v/com/PetIf';
import Figure from './PetAni';
import NameBoard from './PetIf2';

type Piece<Widget> = NodeProps & Pick<Settings<Widget>, 'ref'>;

export function PetFigure({ ref, ...props }: Piece<PetAni>) {
  return place(place(Figure, { with: [use(PetAni, { ref })] }), props);
}

export function NamePlate({ ref, ...props }: Piece<PetIf>) {
  return place(place(NameBoard, { with: [use(PetIf, { ref })] }), props);
}

export function PetHead({ ref, ...props }: Piece<PetHed>) {
  return place(place(Head, { with: [use(PetHed, { ref })] }), props);
}

/** A pet stands at its origin. */
export function Dais(props: NodeProps) {
  return (
    <node name="dais" {...props}>
      <sprite src={art('dais')} size={[330, 90]} y={-8} />
      {props.children}
    </node>
  );
}

type EntranceProps = NodeProps & Tappable & { icon: string; functionId?: number };

/** A round button on a picture. `icon` is a name below "i/m/pet/", the child "red" its badge. It is locked while `functionId` is closed. */
export function Entrance({ icon, functionId, onTap, children, ...props }: EntranceProps) {
  return tappable(
    <sprite
      src={`i/m/pet/${icon}`}
      size={[74, 74]}
      with={[functionId ? use(LockMark, { functionId }) : undefined]}
      {...props}
    >
      {children}
      {functionId !== undefined && <Lock x={-24} y={24} />}
      <Badge x={28} y={28} active={false} />
    </sprite>,
    { onTap },
  );
}

/** The frame of a head that is still to be chosen. */
export function EmptyHead({ text, ...props }: NodeProps & { text: string }) {
  return (
    <node name="NoHead" size={[124, 146]} {...props}>
      <sprite name="HeadK" src={art('cell-0')} size={[104, 104]} y={14} />
      <sprite src={art('round-plus')} y={14} />
      <Text role="count" text={text} y={-54} />
    </node>
  );
}
