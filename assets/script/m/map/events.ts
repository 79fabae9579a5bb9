import type { Component, TouchEvent, Vec2 } from '#engine';
import type { MapRow } from '#m/map/MapData';
import type { S2CChangeMap } from '#types/proto';

declare module '#m/net/EId' {
  interface Events {
    /** A change is taken up: `currentMap` is the new map, its grid is not there yet. */
    On_ChangeMap_Start: [change: S2CChangeMap];
    /** When the role leaves a map, and again when it stands on the new one. */
    On_ChangeScene: [map: MapRow];
    On_LoadG_Complete: [];
    /** The moment to put client-made units down. */
    On_InitMonsterToMap: [];
    /** With the unit's offset in pixels from the cell at the centre of the screen. */
    On_DelMonsterFromMap: [id: number, x: number, y: number];
    On_Change_BgMusic: [mapId: number];
    /** Asks the own role to walk to a cell. */
    On_SET_ROLE_MOVE: [cell: Vec2];
    On_BAN_MOVEING: [];
    On_Click_Ground: [byPlayer: boolean];
    /** A finger on the map of the divine domain's dungeon, where the ground starts no walk itself. */
    On_MAP_TOUCH_START: [touch: TouchEvent];
    On_MAP_TOUCH_MOVE: [touch: TouchEvent];
    On_MAP_TOUCH_END: [touch: TouchEvent];
    On_MAP_TOUCH_CANCEL: [touch: TouchEvent];
    On_CLEAN_CHACT_FIGHT_BTN: [scene?: Component];
    On_STOP_FIGHT: [byMapChange?: boolean];
    On_CLIENT_BATTLE_PAUSE: [paused: boolean];
    On_CLIENT_BATTLE_CLEAN_ALL: [];
    On_CLIENT_BATTLE_CHECK_WINDOW: [];
    /** The map's tick, for the dungeon that moves the role by itself. */
    On_SYFB_LateUpdate: [];
    On_YJYMFB_REPORT_MOVE_PATH: [start: Vec2, rest: Vec2[]];
  }
}
