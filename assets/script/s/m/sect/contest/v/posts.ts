import { Config } from '#m/cfg/Config';
import { SectJob } from '../../ids';

/** A ranking always shows this many places. */
export const PLACES = 20;

/** The post that a place is worth; 0 for none. */
export function postOfPlace(index: number): number {
  const jobs = [SectJob.master, SectJob.elder, SectJob.protector];
  return jobs.flatMap((job) => Array<number>(Config.I.Cfg_SectJob_Data[job]?.MaxNum ?? 0).fill(job))[index] ?? 0;
}
