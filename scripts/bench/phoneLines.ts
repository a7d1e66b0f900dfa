import { execFile } from 'node:child_process';
import { join } from 'node:path';
import { promisify } from 'node:util';
import { startServices } from '../phone/steps';
import { manyFares } from './manyFares';

/** Names of the measurements, in the order in which `phoneTimes` returns them. */
export const phoneLineNames = [
  'Script of the phone, a press on a trip until all is quiet',
  'Script of the phone, 300 fares to their first cards',
  'Script of the phone, a second answer with the same fares',
];

function withManyFares(url: string, text: string): string {
  if (!url.endsWith('/listing/listing')) return text;
  const answer = JSON.parse(text);
  return JSON.stringify({ ...answer, Data: { ...answer.Data, contracts: manyFares() } });
}

/** Returns the CPU time of the phone's script, in ms, for each measurement and round. */
export async function phoneTimes(script: string): Promise<number[][]> {
  const { server, origin } = await startServices(withManyFares);
  const tsx = join(__dirname, '../../node_modules/.bin/tsx');
  const { stdout } = await promisify(execFile)(tsx, [join(__dirname, 'phoneTimes.ts'), script, origin]);
  server.close();
  server.closeAllConnections();
  return stdout
    .trim()
    .split('\n')
    .map((line) => line.split(' ').map(Number));
}
