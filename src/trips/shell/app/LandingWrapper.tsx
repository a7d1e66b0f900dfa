import { type ReactNode, useEffect } from 'react';
import { countSignOuts } from '../../../common/person';
import { logFailure } from '../../../common/safeLog';
import { dispatchTrips } from '../../domain/state/tripsState';
import { createCookie } from '../../services/frame/siteCookies';
import { setCulture, setUid, setVqTravler } from '../global/globalActions';
import { useTripsSelector } from '../store/hooks';
import { getCulture, getSessionToken, getUid, getVqTraveler, getVqTravelerObj } from '../user/sessionCookies';
import { getUserSelector } from '../user/userSelectors';

async function copySessionCookie(): Promise<void> {
  const signOuts = countSignOuts();
  const token = await getSessionToken();
  // Older pages of the site expect the session in this cookie. It must not be written for a traveller who has just
  // signed out.
  if (token.trim() && signOuts === countSignOuts()) await createCookie('ASP.NET_SessionId', token);
}

const readTraveler = async () => dispatchTrips(setVqTravler(getVqTravelerObj(await getVqTraveler())));
const readCulture = async () => dispatchTrips(setCulture(await getCulture()));
const readUid = async () => dispatchTrips(setUid(await getUid()));

const run = (...steps: (() => Promise<void>)[]) => {
  for (const step of steps)
    step().catch((error) => logFailure('Failed to read or copy a site cookie', error));
};

/** Copies values from the site's cookies into the store. The screens do not wait for them. */
export function LandingWrapper({ children }: { children?: ReactNode }) {
  const user = useTripsSelector(getUserSelector);
  // A host may not provide an id.
  const person = user?.PersonId ?? user?.Email;
  useEffect(() => run(readCulture, readUid), []);
  // biome-ignore lint/correctness/useExhaustiveDependencies: another traveller has another session and other ids
  useEffect(() => run(copySessionCookie, readTraveler), [person]);
  return children;
}
