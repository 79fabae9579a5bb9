/*
 * Sends one event on three maps in turn and checks that listeners from both `addE` and `addEach`
 * answer only while the map's kind matches `instanceType`.
 */
import { expect, test } from 'vitest';
import { Node } from '#engine';
import { MapCfg, MapType } from '#m/cfg/MapCfg';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { SceneOverlay } from './SceneOverlay';

class Controls extends SceneOverlay {
  readonly heard: string[] = [];
  protected readonly instanceType = MapType.YJYM;

  override onLoad(): void {
    this.addE(EId.On_Game_Hide, () => this.heard.push('one'));
    this.addEach([EId.On_Game_Hide], () => this.heard.push('each'));
  }
}

test('the controls of a scene are deaf on any other map, and hear again when the role is back', () => {
  const controls = new Node().addComponent(Controls);
  controls.onLoad();
  const heardOn = (InstanceType: MapType) => {
    MapCfg.I.currentMap = { InstanceType } as typeof MapCfg.I.currentMap;
    E.I.onE(EId.On_Game_Hide, true);
    // Emptying the list keeps each map's answers apart, and the third map shows that the listeners
    // were muted, not removed.
    return controls.heard.splice(0);
  };
  expect([MapType.YJYM, MapType.Default, MapType.YJYM].map(heardOn)).toEqual([['one', 'each'], [], ['one', 'each']]);
});
