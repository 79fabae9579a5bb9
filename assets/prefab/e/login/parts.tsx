import { sheet } from '#engine/markup';
import { art, COLOR, use } from '#kit';
import { RoleModel } from '#m/login/RoleModel';

/** From a figure's feet to the middle of its sheet's frames. */
const HALF_HEIGHT = 296;

/** A large figure, standing on the origin. */
export function Hero({ name }: { name: string }) {
  const sheetPath = `e/login/${name}`;
  return (
    <node name={name}>
      <sprite name="shadow" src={art('glow')} size={[360, 84]} color={COLOR.ink} opacity={200} y={8} />
      <node name="figure" y={HALF_HEIGHT} with={[use(RoleModel, { sheetPath, atlas: sheet(sheetPath) })]} />
    </node>
  );
}
