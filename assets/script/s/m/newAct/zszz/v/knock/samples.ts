import type { Samples } from '#m/ui/samples';
import { KnockTab, ZszzTab } from '../../ids';
import { ZSJCTJ } from '../bet/ZSJCTJ';
import { ZSWYJC } from '../bet/ZSWYJC';
import { Zszz } from '../Zszz';
import { ZSDZXX } from './ZSDZXX';

const at = (now: string) => ({ veteran: 1, now });
const upper = at('2025-06-06T20:21');
const lower = at('2025-06-06T20:38:30');
const final = at('2025-06-07T20:48:30');
const watching = { ...upper, tournament: 'watch' };

export default {
  ZSDZXX: { query: watching, open: () => ZSDZXX.Show() },
  ZSDZX1: { query: lower, open: () => ZSDZXX.Show(KnockTab.lower) },
  ZSJS: { query: final, open: () => ZSDZXX.Show(KnockTab.finals) },
  ZSMC31: { query: upper, open: () => Zszz.Show() },
  ZSMC32: { query: lower, open: () => Zszz.Show() },
  ZSMyRt: { query: lower, open: () => Zszz.Show(ZszzTab.records, 1) },
  ZSWYJC: { query: watching, open: () => ZSWYJC.Show() },
  ZSJCTJ: { query: watching, open: () => ZSJCTJ.Show() },
} satisfies Samples;
