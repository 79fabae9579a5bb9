import type { NodeProps } from '#engine/markup';
import { Card, Picture, place, tappable } from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { Caption, ENTRANCE } from '#prefab/m/main/parts';

import { Billboard } from '#prefab/m/newAct/gftAct/head';

export const INNER = 600;

/** The picture at the top of a popup. */
export function Poster({
  vista,
  children,
  ...billing
}: Parameters<typeof Billboard>[0] & Pick<NodeProps, 'children'> & { vista: string }) {
  return (
    <Picture src={`i/com/top/${vista}`} size={[INNER, 240]}>
      {place(<Billboard {...billing} />, { y: 4, scale: 0.94 })}
      {children}
    </Picture>
  );
}

export function Prizes({ node }: Pick<NodeProps, 'node'>) {
  return (
    <Card deep name="prizes" size={[INNER, 168]}>
      <ItemRow node={node} side={98} gap={24} />
    </Card>
  );
}

export function ChannelButton({
  name,
  icon,
  text,
  onTap,
}: { name: string; icon: string; text: string } & NonNullable<Parameters<typeof tappable>[1]>) {
  return tappable(
    <node name={name} size={ENTRANCE}>
      <sprite name="icon" src={`i/m/actIcn/${icon}`} size={[68, 68]} y={15} />
      <Caption text={text} fontSize={17} size={[78, 26]} y={-21} />
    </node>,
    { onTap },
  );
}
