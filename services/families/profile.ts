/*
 * Handles accounts: signing in and out, account lookups, loyalty points and personal notes. A
 * sign-in turns an e-mail address into a person, stores that person in the shared session map
 * under a token and returns both together. Handlers that depend on the visitor resolve the person
 * again with signedInPerson and fall back to the expired message. Notes are kept apart from the
 * sessions, in a map of the same state that is keyed by owner.
 */
import { ownerOf, type Person, personOf, pointsRecord, sessions, signedInPerson } from '../bookings/member';
import { plainText, Reply, route, type ServiceRequest, type ServiceState } from '../router';

/** The only password that is refused. Any other one signs in to any account. */
export const WRONG_PASSWORD = 'wrong';

type Credentials = {
  UserName?: string;
  Email?: string;
  Password?: string;
  FirstName?: string;
  LastName?: string;
};

type PersonNote = { PersonGuid?: string; Id?: string; NoteCategory?: string };
/**
 * Maps each owner to a list of notes, newest first.
 */
const notes = (state: ServiceState) => state.map<PersonNote[]>('personNotes');

/**
 * The token contains the e-mail address, so that a token stored on a device remains valid after the services restart.
 */
const tokenOf = (person: Person) => `ST-${Buffer.from(person.Email).toString('hex')}`;

/**
 * Spreads the person into the answer, so the fields of the person stand beside the token and not
 * in an object of their own. The token depends on the Email alone, so a second sign-in with it
 * replaces the entry and adds no further session.
 */
function signIn(email: string, state: ServiceState) {
  const person = personOf(email);
  const SessionToken = tokenOf(person);
  sessions(state).set(SessionToken, person);
  return { SessionToken, ...person, Message: '' };
}

/**
 * Sent as a plain body without a status, unlike a refused sign-in, which sets 401. A caller has to
 * look at the Message to notice it.
 */
const expired = { Message: 'Session Expired.' };

for (const version of ['v4', 'v5']) {
  const path = `/profiles/publicapi/${version}/Authentication`;
  route<Credentials>('POST', `${path}/RecaptchaSignIn`, ({ body, hasCase }, state) => {
    // An empty name or password is refused like a missing one. This is also what makes the
    // assertion on UserName in the last line of the handler hold.
    const refused = !body.UserName || !body.Password || body.Password === WRONG_PASSWORD;
    if (refused || hasCase('wrongPassword')) {
      return new Reply({ Message: 'The e-mail address or the password is not right.' }, 401);
    }
    return signIn(body.UserName!, state);
  });
  route<Credentials>('POST', `${path}/SocialSignIn`, ({ body }, state) =>
    signIn(body.Email || 'sam.rivera@mail.example', state),
  );
  // Responds with the result of the sign-up, followed by the first session.
  route<Credentials>('POST', `${path}/SignUp`, ({ body }, state) => [
    { Message: '' },
    signIn(body.UserName || body.Email || 'new.traveler@mail.example', state),
  ]);
}

const hasAccount = ({ query }: ServiceRequest) => !/^new\b/i.test(query.userEmailAddress ?? '');
route('GET', '/profiles/publicapi/v1/Authentication/CheckIfUserExists', (request) => ({
  AlreadyRegistered: hasAccount(request),
}));
route('GET', '/profiles/publicapi/v2/authentication/userstatus', (request) => ({
  StatusId: hasAccount(request) ? 1 : 0,
}));

route('GET', '/profiles/api/v1/traveler/userdetails', (request, state) => {
  return signedInPerson(request, state) ?? expired;
});
route('GET', '/profiles/api/v2/Traveler/SignOut', ({ headers }, state) => {
  sessions(state).delete(headers['x-sessiontoken'] ?? '');
  return { Message: 'OK' };
});

route('GET', '/profiles/api/v1/Loyalty/LoyaltyPointsWithTierStatus', (request, state) =>
  signedInPerson(request, state)
    ? { TotalPoint: pointsRecord.availablePoints, CurrentTierStatus: 'Silver' }
    : expired,
);
route('GET', '/profiles/internalapi/v1/Loyalty/GetCurrentTierStatus', () => ({
  CurrentTierStatus: 'Silver',
}));

route<{ pguid?: string }>('POST', '/profileapi/redemption/get', ({ body }) => ({
  data: body.pguid ? pointsRecord : { isEligibleForRedeem: false, availablePoints: 0 },
}));
route('POST', '/profileapi/loyalty/getearningpoints', () => ({
  data: { totalPoints: 320, joiningBonus: 500 },
}));

/** The visitor is named in the body here, but in headers when notes are read. */
const saveNote = ({ body }: ServiceRequest<PersonNote>, state: ServiceState) => {
  const owner = ownerOf(body.PersonGuid, body.Id);
  // Keeps the newest 30 notes, so the 31st note of an owner pushes out the oldest. Without an
  // owner the note is dropped, but the answer is still OK.
  if (owner) notes(state).set(owner, [body, ...(notes(state).get(owner) ?? [])].slice(0, 30));
  return { Message: 'OK' };
};
route('POST', '/profiles/PublicApi/V1/PersonNote', saveNote);
route('POST', '/profiles/PublicApi/V2/PersonNote', saveNote);
// The category is applied before the cut, so take_ counts matching notes only. A missing, zero or
// non-numeric take_ becomes undefined, which makes slice return the whole list.
route('GET', '/profiles/PublicApi/V1/PersonNote', ({ headers, query }, state) =>
  (notes(state).get(ownerOf(headers['x-personguid'], headers['x-aid']) ?? '') ?? [])
    .filter(({ NoteCategory }) => !query.category_ || NoteCategory === query.category_)
    .slice(0, Number(query.take_) || undefined),
);
route('GET', '/profiles/PublicApi/V1/PersonNote/GetPersona', ({ query }) =>
  plainText(personOf(query.audienceId ?? '').PersonGuid),
);
route('POST', '/profiles/PublicApi/V1/Subscription/Newsletter', () => ({ Message: 'OK' }));
route('POST', '/profiles/publicapi/v1/Subscription/DealAlert', () => ({ Message: 'OK' }));

route('GET', '/profiles/publicapi/v1/Person/UserType', () => ({
  PersonType: 'Returning',
  HasActiveBooking: true,
}));
