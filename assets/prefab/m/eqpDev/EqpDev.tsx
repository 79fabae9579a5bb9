/*
 * Mounts EqpDev on a bare node, its tab names joined by commas.
 */
import { view } from '#kit';
import { FORGE_TABS } from '#s/m/eqpDev/kinds';
import { EqpDev } from '#s/m/eqpDev/v/EqpDev';

export default view(EqpDev, () => <node name="EqpDev" />, { BtnStrs: FORGE_TABS.map(({ name }) => name).join() });
