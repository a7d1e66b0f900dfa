/**
 * Awkward cases are asked for by name: `soldOut`, or `soldOut,slow=4000`, or for one path only
 * `status500@airsearchapi/listing`. The page takes them from its address (`?case=`) and keeps them in the cookie
 * "case"; a test sends them in the header "x-case". These work for every service:
 *   slow or slow=MS   answers late
 *   status500 …       answers with that error status
 *   noAnswer          drops the connection
 *   silent            never answers, so that the caller's time-out ends the wait
 * All others are up to the handlers.
 */
export type Case = { name: string; value: string; at: string };

export function parseCases(text: string | undefined): Case[] {
  return (text ?? '')
    .split(',')
    .filter(Boolean)
    .map((entry) => {
      const [setting = '', at = ''] = entry.trim().split('@');
      const [name = '', value = ''] = setting.split('=');
      return { name, value, at: at.toLowerCase() };
    });
}

export const casesAt = (cases: Case[], path: string) =>
  cases.filter(({ at }) => path.toLowerCase().includes(at));
