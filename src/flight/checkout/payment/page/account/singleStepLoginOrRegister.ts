import { currentPersonKey } from '../../../../../common/person';
import { logFailure } from '../../../../../common/safeLog';
import { SESSION_DAYS } from '../../../../../common/signIn/sessionDays';
import type { SessionAnswer } from '../../../../../common/signIn/signInClient';
import { loginHelpers } from '../../../../webcommon/login/loginHelpers';
import type { UserSession } from '../../../../webcommon/login/sessionOperations';
import { isNewPassword } from './passwordRules';

type Traveler = { Email?: string; FirstName?: string; LastName?: string };
type UpdateUserLogin = (user: UserSession | null) => void;

const SOURCE = 'Mweb.Payment.AccountCreate';

const REFUSAL =
  'Your password must be between 8 and 30 characters, have at least 1 number and 1 letter, and cannot have spaces.';

/** Signs in a guest with the new session. A member who has signed in since then stays signed in. */
const getUserDetails = (sessionToken: string, PersonGuid: string, updateUserLogin: UpdateUserLogin) =>
  currentPersonKey()
    ? undefined
    : loginHelpers.manageUserAction('getUserDetails', {
        sessionToken,
        authType: 1,
        PersonGuid,
        sessionTokenExp: SESSION_DAYS.payment,
        updateUserLogin,
      });

async function loginUser(userName: string, password: string, updateUserLogin: UpdateUserLogin) {
  try {
    const answer = await loginHelpers.manageUserAction('userLogin', {
      userName,
      password,
      optGDPRPolicy: false,
      signUpSource: `${SOURCE}.SignIn`,
      pageCategory: '',
      pageComponent: '',
    });
    const { SessionToken, PersonGuid } = answer?.data ?? {};
    if (SessionToken && PersonGuid) return await getUserDetails(SessionToken, PersonGuid, updateUserLogin);
    return answer?.data;
  } catch (error) {
    logFailure('The traveller was not signed in while paying', error);
    return false;
  }
}

async function handleRegistration(
  registration: Promise<{ data?: SessionAnswer[] } | undefined>,
  update: UpdateUserLogin,
): Promise<void> {
  const { SessionToken, PersonGuid } = (await registration)?.data?.[1] ?? {};
  if (SessionToken && PersonGuid) await getUserDetails(SessionToken, PersonGuid, update);
}

function registerUser(traveler: Traveler, password: string, updateUserLogin: UpdateUserLogin) {
  if (!isNewPassword(password)) return { Message: REFUSAL };
  const registration = loginHelpers.manageUserAction('registerUser', {
    userName: traveler.Email ?? '',
    firstName: traveler.FirstName ?? '',
    lastName: traveler.LastName ?? '',
    password,
    signUpSource: SOURCE,
    pageComponent: 'mWeb_Payment_AccountCreation',
  });
  handleRegistration(registration, updateUserLogin).catch((error) =>
    logFailure('The traveller was not registered while paying', error),
  );
  return true;
}

/**
 * Signs the traveller in with the password typed on the payment page, or creates an account with it. Runs alongside the
 * booking and never holds it up.
 */
export async function singleStepLoginOrRegister(
  traveler: Traveler,
  password: string,
  updateUserLogin: UpdateUserLogin,
): Promise<unknown> {
  const { Email = '' } = traveler;
  try {
    loginHelpers.enableLoyalitData(true);
    const status = await loginHelpers.manageUserAction('isRegisteredUser', {
      userName: Email,
      isNewsletter: true,
      optGDPRPolicy: false,
      signUpSource: `${SOURCE}.SignUp`,
    });
    if (!status?.data)
      throw new Error('The account service did not return whether the e-mail address is registered');
    return (status.data.StatusId ?? 0) > 0
      ? await loginUser(Email, password, updateUserLogin)
      : registerUser(traveler, password, updateUserLogin);
  } catch (error) {
    logFailure('Failed to sign in or register during payment', error);
    return true;
  }
}
