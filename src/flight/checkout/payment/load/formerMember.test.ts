import { until } from '../../../../../test/waiting';
import { setSignedInPerson } from '../../../../common/person';
import { LOGIN_USER } from '../../../store/session';
import { openCheckout, startTestsOnResults } from '../../checkout.fixture';
import type { PaymentReply } from '../readPayment';

startTestsOnResults();
afterEach(() => {
  setSignedInPerson(null);
  globalThis.Ombrix = undefined;
});

test("a member who signs in while a fare loads does not see the former member's saved travellers", async () => {
  let present = 7;
  const { dispatch, state, open, isChecked } = await openCheckout({
    intercept: ({ path }, answer) => {
      const data = (answer as PaymentReply | null)?.Data;
      if (!path.endsWith('getpayment') || !data) return undefined;
      const { PaxData } = data;
      const savedTravelerList = [{ ...PaxData!.travelers[0]!, FirstName: `Friend of ${present}` }];
      return { ...(answer as object), Data: { ...data, PaxData: { ...PaxData, savedTravelerList } } };
    },
  });
  const signIn = (PersonId: number) => dispatch({ type: LOGIN_USER, userLogin: { PersonId } });
  signIn(present);
  await open('review');
  await until(isChecked);
  let answers = 0;
  globalThis.Ombrix = {
    assignToTest: async (name?: string) => {
      // The first response only says that the fare is still being verified.
      if (name === 'load_seatmap_sdk_on_payment' && ++answers === 2) {
        present = 8;
        signIn(present);
      }
      return { variation: 'control' };
    },
  };
  await open('review', 1);
  await until(() => state().airPayment.payment.cid === 1 && isChecked());
  expect(state().airPayment.travelerData.savedTravelerList[0]?.FirstName).toBe('Friend of 8');
});
