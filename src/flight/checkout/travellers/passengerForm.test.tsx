import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { pause, until } from '../../../../test/waiting';
import { RefreshProvider } from '../../../common/ui/mountedRoots';
import { updateCulture } from '../../config/startup';
import { paymentActionTypes as T } from '../../store/payment/paymentActionTypes';
import type { Traveler } from '../../store/payment/records';
import { LOGIN_USER } from '../../store/session';
import { openCheckout } from '../checkout.fixture';
import { PaxFormV2 } from './PaxForm';

const flightDay = new Date();
flightDay.setDate(flightDay.getDate() + 30);

const two = (value: number) => String(value).padStart(2, '0');
/** Returns the birth date of a traveller who reached this age about two months before the flight. */
function aged(years: number): string {
  const born = new Date(flightDay.getFullYear() - years, flightDay.getMonth() - 2, 15);
  return `${two(born.getMonth() + 1)}/15/${born.getFullYear()}`;
}

afterEach(() => updateCulture('en-US'));

type Party = [name: string, age: number][];

/** Opens the passenger step for this party, with all fields filled in. */
async function openForm(party: Party, cases = '', userLogin?: { email: string }, asked?: Promise<void>) {
  // Fixed here, because whether an airline accepts minors depends on the flights of the day.
  const intercept = async ({ path }: { path: string }) => {
    if (!path.endsWith('getumnrresponse') || cases) return undefined;
    await asked;
    return { Data: { IsContractBookable: true } };
  };
  const day = `${flightDay.getFullYear()}${two(flightDay.getMonth() + 1)}${two(flightDay.getDate())}`;
  const from = `/airsearchapi/deeplink/parsedeeplink?tripType=1&ad=1&class=1&segments=LAXJFK${day}`;
  const checkout = await openCheckout({ from, cases, intercept });
  await checkout.open('review');
  await until(() => Boolean(checkout.state().airPayment.travelerData.travelerList));
  const [nameless] = checkout.state().airPayment.travelerData.travelerList!;
  const typed = party.map(([FirstName, age], Order) => ({
    ...nameless!,
    Order,
    Type: age < 12 ? 'CHILD' : 'ADULT',
    FirstName,
    LastName: FirstName && 'Byron',
    BirthDate: FirstName && aged(age),
    Gender: FirstName && '2',
    Email: 'ada@mail.example',
  }));
  checkout.dispatch({
    type: T.UPDATE_TRAVELER_DATA,
    payload: { travelerList: typed, isTravelerValidated: false },
  });
  if (userLogin) checkout.dispatch({ type: LOGIN_USER, userLogin });
  const onSubmit = jest.fn();
  let refreshes = 0;
  const form = (submitCount: number) => (
    <Provider store={checkout.store}>
      <RefreshProvider value={refreshes}>
        <PaxFormV2
          submitCount={submitCount}
          editedIndex={-1}
          isEditPax={false}
          isCapture={false}
          onSubmit={onSubmit}
          scrollTo={() => {}}
        />
      </RefreshProvider>
    </Provider>
  );
  const { rerender } = render(form(0));
  let presses = 0;
  const press = () => act(async () => rerender(form(++presses)));
  const changeLanguage = (culture: string) => {
    updateCulture(culture);
    refreshes++;
    return act(async () => rerender(form(presses)));
  };
  return { ...checkout, onSubmit, press, changeLanguage };
}

const MINORS = 'This flight cannot be booked online without an adult.';

test.each<[what: string, party: Party, cases: string, told: string | undefined]>([
  [
    'an adult with a child',
    [
      ['Ada', 38],
      ['Ann', 9],
    ],
    '',
    undefined,
  ],
  [
    'two travellers with the same name',
    [
      ['Ada', 38],
      [' ada', 40],
    ],
    '',
    'Two travelers have the same name. Please check the names and change one of them.',
  ],
  [
    'two teenagers',
    [
      ['Ada', 17],
      ['Ann', 16],
    ],
    '',
    'Unaccompanied minors',
  ],
  ['an unaccompanied child that the airline accepts', [['Ann', 9]], '', undefined],
  ['an unaccompanied child that the airline refuses', [['Ann', 9]], 'minorsRefused', MINORS],
])('the traveller form is submitted or shows the right message for %s', async (_what, party, cases, told) => {
  const { press, onSubmit } = await openForm(party, cases);
  await press();
  if (told) {
    expect(await screen.findByText(told)).toBeTruthy();
    expect(onSubmit).not.toHaveBeenCalled();
  } else {
    await waitFor(() => expect(onSubmit).toHaveBeenCalledTimes(1));
    expect(onSubmit.mock.calls[0][0].travelers.map((one: Traveler) => one.FirstName)).toEqual(
      party.map(([name]) => name),
    );
  }
});

test('teenagers flying alone can continue after a notice, and are saved as minors', async () => {
  let answer = () => {};
  const asked = new Promise<void>((resolve) => {
    answer = resolve;
  });
  const teenagers: Party = [
    ['Ada', 17],
    ['Ann', 16],
  ];
  const { press, onSubmit, callsOf, state } = await openForm(teenagers, '', undefined, asked);
  onSubmit.mockImplementation(() => expect(state().airPayment.paymentMethods.isUmnrBooking).toBe(true));
  await press();
  fireEvent.press(await screen.findByText('Continue'));
  await pause();
  expect(onSubmit).not.toHaveBeenCalled();
  answer();
  await waitFor(() => expect(onSubmit).toHaveBeenCalledTimes(1));
  expect(screen.queryByText('Unaccompanied minors')).toBeNull();
  expect(callsOf('getumnrresponse')).toHaveLength(1);
});

test('the check for minors flying alone is repeated after a lost response, not after a refusal', async () => {
  const child: Party = [['Ann', 9]];
  const lost = await openForm(child, 'status500@getumnrresponse');
  await waitFor(() => expect(lost.callsOf('getumnrresponse')).toHaveLength(1));
  await lost.press();
  await screen.findByText(MINORS);
  expect(lost.callsOf('getumnrresponse')).toHaveLength(2);
  screen.unmount();

  const refused = await openForm(child, 'minorsRefused');
  await waitFor(() => expect(refused.callsOf('getumnrresponse')).toHaveLength(1));
  await refused.press();
  await screen.findByText(MINORS);
  expect(refused.callsOf('getumnrresponse')).toHaveLength(1);
});

test('a corrected birth date is valid as soon as its last part is filled in', async () => {
  const { press, onSubmit } = await openForm([['Ada', 38]]);
  const box = (part: string) => screen.getByLabelText(`Date of birth: ${part}*`);
  fireEvent.changeText(box('Year'), '');
  fireEvent(box('Year'), 'blur');
  await press();
  await screen.findByText('Please enter a valid date of birth');
  // The date has to become valid although no box loses focus any more.
  fireEvent.changeText(box('Day'), '7');
  fireEvent.changeText(box('Year'), '1985');
  await waitFor(() => expect(screen.queryByText('Please enter a valid date of birth')).toBeNull());
  await press();
  await waitFor(() => expect(onSubmit).toHaveBeenCalledTimes(1));
  expect(onSubmit.mock.calls[0][0].travelers[0].BirthDate).toMatch(/07\/1985$/);
});

test('an error in the traveller form is shown in the new language after a change of language', async () => {
  const { press, changeLanguage } = await openForm([['', 38]]);
  await press();
  await screen.findByText('Please enter the first name');
  await changeLanguage('fr-CA');
  expect(await screen.findByText('Entrez le prénom')).toBeTruthy();
});

test('a birth date whose year was deleted is reported as invalid', async () => {
  const { press, onSubmit } = await openForm([['Ada', 38]]);
  const year = screen.getByLabelText('Date of birth: Year*');
  fireEvent.changeText(year, '');
  fireEvent(year, 'blur');
  await press();
  expect(await screen.findByText('Please enter a valid date of birth')).toBeTruthy();
  expect(onSubmit).not.toHaveBeenCalled();
});

const typeNames = (...names: string[]) => {
  const fields = screen.getAllByLabelText('First name*');
  for (const [index, name] of names.entries())
    if (name) fields[index] && fireEvent.changeText(fields[index], name);
};
/** Returns all names in the form, including those in collapsed sections. */
const shownNames = () => {
  const valuesOf = (label: string) =>
    screen.getAllByLabelText(label, { includeHiddenElements: true }).map(({ props }) => props.value);
  const last = valuesOf('Last name*');
  return valuesOf('First name*').map((first, index) => `${first} ${last[index]}`);
};

test.each([
  ['member signed in before', { email: 'sam@mail.example' }],
  ['member signs in on the page', undefined],
])(
  'a profile that loads late does not change travellers who are already entered (%s)',
  async (_who, member) => {
    const party: Party = [
      ['', 38],
      ['', 40],
      ['Ada', 41],
      ['', 42],
    ];
    const { state, dispatch } = await openForm(party, '', member);
    typeNames('', 'Ben');
    if (!member) dispatch({ type: LOGIN_USER, userLogin: { email: 'sam@mail.example' } });
    await pause();
    typeNames('Ralph');
    const travelerList = state().airPayment.travelerData.travelerList!.map((traveler, index) => ({
      ...traveler,
      FirstName: index ? 'Alex' : 'Sam',
      LastName: 'Rivera',
    }));
    dispatch({ type: T.UPDATE_PROFILE_TRAVELER_DATA, payload: { travelerList, savedTravelerList: [] } });
    await pause();
    expect(shownNames()).toEqual(['Ralph ', 'Ben ', 'Ada Byron', 'Alex Rivera']);
  },
);

test('a name corrected during the check for minors is the one that is submitted', async () => {
  const { press, onSubmit, options } = await openForm([['An', 9]], 'status500@getumnrresponse');
  options.cases = '';
  let answer = () => {};
  const asked = new Promise<void>((resolve) => {
    answer = resolve;
  });
  options.intercept = ({ path }) =>
    path.endsWith('getumnrresponse') ? asked.then(() => ({ Data: { IsContractBookable: true } })) : undefined;
  await press();
  typeNames('Ann');
  answer();
  await waitFor(() => expect(onSubmit).toHaveBeenCalledTimes(1));
  expect(onSubmit.mock.calls[0][0].travelers[0].FirstName).toBe('Ann');
});

test('choosing a saved traveller without a last name clears the last name typed before', async () => {
  const { state, dispatch } = await openForm([['Ada', 38]], '', { email: 'sam@mail.example' });
  const { travelerList } = state().airPayment.travelerData;
  const alex = { ...travelerList![0]!, FirstName: 'Alex', LastName: undefined };
  dispatch({ type: T.UPDATE_PROFILE_TRAVELER_DATA, payload: { travelerList, savedTravelerList: [alex] } });
  fireEvent.press(await screen.findByText(globalThis.iLn.TravelerResources.SelectSavedTravelers));
  fireEvent.press(await screen.findByText('Alex'));
  fireEvent.press(screen.getByText('Continue'));
  await waitFor(() => expect(shownNames()).toEqual(['Alex ']));
});

test('choosing a saved traveller without a birth date clears the birth date entered before', async () => {
  const { state, dispatch, press, onSubmit } = await openForm([['Ada', 38]], '', {
    email: 'sam@mail.example',
  });
  const { travelerList } = state().airPayment.travelerData;
  const alex = { ...travelerList![0]!, FirstName: 'Alex', LastName: 'Rivera', BirthDate: null };
  dispatch({ type: T.UPDATE_PROFILE_TRAVELER_DATA, payload: { travelerList, savedTravelerList: [alex] } });
  fireEvent.press(await screen.findByText(globalThis.iLn.TravelerResources.SelectSavedTravelers));
  fireEvent.press(await screen.findByText('Alex Rivera'));
  fireEvent.press(screen.getByText('Continue'));
  await waitFor(() => expect(shownNames()).toEqual(['Alex Rivera']));
  expect(screen.getByLabelText('Date of birth: Year*').props.value).toBe('');
  await press();
  expect(onSubmit).not.toHaveBeenCalled();
});

test.each(['chosen', 'typed'])(
  "a traveller %s in place of the member is sent without the member's documents",
  async (way) => {
    const { state, dispatch, press, onSubmit } = await openForm([['', 38]], '', {
      email: 'sam@mail.example',
    });
    const [blank] = state().airPayment.travelerData.travelerList!;
    const alex = { ...blank!, FirstName: 'Alex', LastName: 'Rivera', BirthDate: aged(40), Gender: '1' };
    const sam = {
      ...alex,
      FirstName: 'Sam',
      MembershipId: 'M1',
      PassportDetails: { Number: 'X1', IssueDate: '', ExpiryDate: '', IssueCountry: 'US' },
      FrequentFlyerDetails: { TSARedressNumber: '42' } as Traveler['FrequentFlyerDetails'],
    };
    dispatch({
      type: T.UPDATE_PROFILE_TRAVELER_DATA,
      payload: { travelerList: [sam], savedTravelerList: [alex] },
    });
    await waitFor(() => expect(shownNames()).toEqual(['Sam Rivera']));
    if (way === 'typed') {
      // The new traveller has the same family name as the member.
      fireEvent.changeText(screen.getByLabelText('First name*'), 'Alex');
      fireEvent.changeText(screen.getByLabelText('Date of birth: Year*'), aged(41).slice(-4));
      await screen.findByText(globalThis.iLn.TravelerResources.Requiredgender);
      fireEvent.press(await screen.findByLabelText('female'));
    } else {
      fireEvent.press(await screen.findByText(globalThis.iLn.TravelerResources.SelectSavedTravelers));
      fireEvent.press(await screen.findByText('Alex Rivera'));
      fireEvent.press(screen.getByText('Continue'));
    }
    await press();
    await waitFor(() => expect(onSubmit).toHaveBeenCalledTimes(1));
    expect(onSubmit.mock.calls[0][0].travelers[0]).toMatchObject({
      ...{ FirstName: 'Alex', BirthDate: aged(way === 'typed' ? 41 : 40) },
      ...{ MembershipId: '', PassportDetails: null, FrequentFlyerDetails: { TSARedressNumber: '' } },
    });
  },
);

test('leaving the form while a minor is being checked does not submit it later', async () => {
  let release = () => {};
  const asked = new Promise<void>((done) => {
    release = done;
  });
  const { press, onSubmit } = await openForm([['Ada', 13]], '', undefined, asked);
  await press();
  screen.unmount();
  release();
  await pause(100);
  expect(onSubmit).not.toHaveBeenCalled();
});

test('a late check of minors does not mark a fare opened meanwhile as a booking of minors', async () => {
  let release = () => {};
  const asked = new Promise<void>((done) => {
    release = done;
  });
  const { open, isChecked, state } = await openForm([['Ada', 13]], '', undefined, asked);
  screen.unmount();
  await open('review', 1);
  await until(isChecked);
  release();
  await pause();
  expect(state().airPayment.paymentMethods.isUmnrBooking).toBe(false);
});
