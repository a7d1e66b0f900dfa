import { type ReactNode, useEffect } from 'react';
import { countDepartures } from '../../../common/person';
import { logFailure } from '../../../common/safeLog';
import { dispatchTrips } from '../../domain/state/tripsState';
import { createCookie } from '../../services/frame/siteCookies';
import { setCulture, setUid, setVqTravler } from '../global/globalActions';
import { useTripsSelector } from '../store/hooks';
import { getCulture, getSessionToken, getUid, getVqTraveler, getVqTravelerObj } from '../user/sessionCookies';
import { getUserSelector } from '../user/userSelectors';

async function shareSession(): Promise<void> {
  const departures = countDepartures();
  const token = await getSessionToken();
  // The site's older pages know the session by this name. It is not written back for somebody who has just left.
  if (token.trim() && departures === countDepartures()) await createCookie('ASP.NET_SessionId', token);
}

const readTraveler = async () => dispatchTrips(setVqTravler(getVqTravelerObj(await getVqTraveler())));
const readCulture = async () => dispatchTrips(setCulture(await getCulture()));
const readUid = async () => dispatchTrips(setUid(await getUid()));

const run = (...steps: (() => Promise<void>)[]) => {
  for (const step of steps) step().catch((error) => logFailure('A cookie was not taken over', error));
};

/** Takes over what the site's cookies tell. The screens do not wait for it. */
export function LandingWrapper({ children }: { children?: ReactNode }) {
  const user = useTripsSelector(getUserSelector);
  // A host may tell no id.
  const person = user?.PersonId ?? user?.Email;
  useEffect(() => run(readCulture, readUid), []);
  // biome-ignore lint/correctness/useExhaustiveDependencies: somebody else has a session and ids of his own
  useEffect(() => run(shareSession, readTraveler), [person]);
  return children;
}
