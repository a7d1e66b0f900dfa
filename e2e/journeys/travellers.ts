import { chooseFlight, isAt, plainFares, searchFlights } from '../checkout';
import { journey, type Traveller } from '../journey';

const thisYear = new Date().getFullYear();

/** Fills in the section of one traveller. Dates are written like "May 12 1988". */
function section({ page }: Traveller, index: number) {
  const place = page.getByTestId(`traveler-${index}`);
  const type = (label: string, text: string) => place.getByLabel(label, { exact: true }).fill(text);
  /**
   * Picks an entry of a list. Until errors are shown, a list opens by itself once the field before it is complete
   * (`isOpen`).
   */
  const pick = async (label: RegExp, entry: string, isOpen = false) => {
    if (!isOpen) await place.getByLabel(label).click();
    const list = page.getByRole('dialog', { name: label });
    await list.getByText(entry, { exact: true }).click();
    await list.waitFor({ state: 'hidden' });
  };
  const date = async (label: string, text: string, isOpen?: boolean) => {
    const [month = '', day = '', year = ''] = text.split(' ');
    await pick(new RegExp(`^${label}: Month`), month, isOpen);
    await type(`${label}: Day*`, day);
    await type(`${label}: Year*`, year);
  };
  return {
    place,
    type,
    pick,
    date,
    async person(first: string, born: string, gender: 'male' | 'female') {
      await type('First name*', first);
      await type('Last name*', 'Byron');
      await date('Date of birth', born);
      await place.getByLabel(gender, { exact: true }).click();
    },
    async passport(number: string) {
      await type('Passport number*', number);
      await date('Issue date', `December 9 ${thisYear - 1}`);
      await date('Expiration date', `March 1 ${thisYear + 4}`, true);
      await pick(/^Issuing country/, 'United States', true);
    },
  };
}

const pressContinue = ({ page }: Traveller) => page.getByTestId('continue-button').click();

// The services also check the saved travellers against the party, its ages and the passports that the flight requires.
journey(
  'the traveller form reports missing details, wrong ages and equal names on a family trip abroad',
  async (traveller) => {
    const { page, press, sees, misses, waitsFor, equal, picture, pictures } = traveller;
    await searchFlights(traveller, {
      case: 'noSeatMap',
      to: 'LHR',
      party: 'ad=1&ch=1&childAge=c0-5&infl=1',
    });
    await chooseFlight(traveller);
    const [adult, child, infant] = [0, 1, 2].map((index) => section(traveller, index)) as [
      ReturnType<typeof section>,
      ReturnType<typeof section>,
      ReturnType<typeof section>,
    ];

    await press('Learn more');
    await page.frameLocator('[title="Travel requirements"]').getByText('Travel requirements (en)').waitFor();
    await picture('papers');
    await press('Close');

    // Picking the month moves the focus to the day, but must not take it from a field that the traveller has entered
    // meanwhile.
    await adult.pick(/^Date of birth: Month/, 'April');
    await adult.place.getByLabel('Email address*', { exact: true }).click();
    await page.keyboard.type('Ada.Byron@mail.example', { delay: 30 });
    await adult.person('Ada', 'May 12 1988', 'female');
    equal(
      await adult.place.getByLabel('Email address*', { exact: true }).inputValue(),
      'ada.byron@mail.example',
    );
    await adult.passport('X1234567');
    await child.person('Ann', 'June 3 1999', 'female');
    await child.passport('X1234568');
    await pressContinue(traveller);
    // The infant's collapsed section expands, and the page scrolls to the first error.
    const mistake = child.place.getByText('A child must be between 2 and 11 years old for the whole trip');
    await mistake.waitFor();
    await infant.place.getByText('Please enter the first name').waitFor();
    await waitsFor(
      () => (document.querySelector('[data-testid="traveler-1"]')?.getBoundingClientRect().top ?? 999) < 132,
    );
    await picture('mistakes');

    await child.type('Date of birth: Year*', String(thisYear - 5));
    await misses('A child must be between 2 and 11 years old for the whole trip');
    await infant.person('Ada', `December 1 ${thisYear - 1}`, 'female');
    await infant.passport('X1234569');
    await pressContinue(traveller);
    await sees(/^Two travelers have the same name/);
    await picture('same-name');
    await press('OK');
    await infant.type('First name*', 'Ralph');
    await pressContinue(traveller);
    await waitsFor(isAt('/air/book'));

    await page.getByTestId('edit_2').click();
    await waitsFor(isAt('/air/editpax'));
    equal(await child.place.getByLabel('First name*').inputValue(), 'Ann');
    equal(await infant.place.getByLabel('First name*').isVisible(), false);
    await pictures('one-of-them');
  },
);

journey('children can fly alone, and a child entered as an adult is refused', async (traveller) => {
  const { misses, waitsFor } = traveller;
  const fly = async (party: string) => {
    await searchFlights(traveller, { case: 'noSeatMap', party: `${party}&airpref=DL&isns=true` });
    await chooseFlight(traveller, plainFares(traveller).first());
  };
  const [first, second] = [section(traveller, 0), section(traveller, 1)];
  await fly('ad=0&ch=2&childAge=c0-9c1-7');
  await first.person('Ann', `May 12 ${thisYear - 9}`, 'female');
  await first.type('Email address*', 'ada.byron@mail.example');
  await second.person('Ben', `May 12 ${thisYear - 7}`, 'male');
  await pressContinue(traveller);
  await waitsFor(isAt('/air/book'));

  await fly('ad=2');
  await first.person('Ada', 'May 12 1988', 'female');
  await first.type('Email address*', 'ada.byron@mail.example');
  await second.person('Ben', `May 12 ${thisYear - 7}`, 'male');
  await pressContinue(traveller);
  const mistake = 'An adult must be 12 or older when the trip begins';
  await second.place.getByText(`${mistake}. If this date is right, please search again`).waitFor();
  await second.type('Date of birth: Year*', String(thisYear - 14));
  await misses(mistake);
  await pressContinue(traveller);
  await waitsFor(isAt('/air/book'));
});

journey(
  'choosing a saved traveller fills the form, and choosing none keeps what was typed',
  async (traveller) => {
    const { press, waitsFor, equal, picture } = traveller;
    const user = 'sam.rivera@mail.example';
    await searchFlights(traveller, { case: 'noSeatMap', user, party: 'ad=2' });
    await chooseFlight(traveller);
    const { place, type } = section(traveller, 1);
    await type('First name*', 'Ada');
    await place.getByText('Select saved traveler').click();
    await press('Continue');
    equal(await place.getByLabel('First name*').inputValue(), 'Ada');

    await place.getByText('Select saved traveler').click();
    await press('Alex Rivera');
    await picture('saved');
    await press('Continue');
    equal(await place.getByLabel('First name*').inputValue(), 'Alex');
    equal(await place.getByLabel('Date of birth: Year*').inputValue(), String(thisYear - 40));
    await type('Middle name', 'Jo');
    await place.getByText('Select saved traveler').click();
    await press('Continue');
    equal(await place.getByLabel('Middle name').inputValue(), 'Jo');
    await pressContinue(traveller);
    await waitsFor(isAt('/air/book'));
  },
);

async function signInAtCheckout({ page, press, type }: Traveller): Promise<void> {
  await press('Sign in for a faster checkout');
  await page.getByRole('textbox', { name: 'Email', exact: true }).fill('sam.rivera@mail.example');
  await type('Password', 'secret');
  const responsePromise = page.waitForResponse(/getprofiledata/i);
  await page.getByTestId('signInClick').click();
  await (await responsePromise).finished();
  await page.getByTestId('pax-sign-in').waitFor({ state: 'hidden' });
}

journey(
  'signing in after typing the names does not replace the travellers that are booked',
  async (traveller) => {
    const { page, press, type, waitsFor, equal, picture } = traveller;
    const sent: string[][] = [];
    page.on('request', (request) => {
      if (request.url().endsWith('/savepax'))
        sent.push(
          request
            .postDataJSON()
            .paxinfo.map((one: Record<string, string>) =>
              [one.FirstName, one.LastName, one.BirthDate, one.Email, one.MembershipId].join(' ').trim(),
            ),
        );
    });
    await searchFlights(traveller, { case: 'noSeatMap', party: 'ad=2&ch=1&childAge=c0-7' });
    await chooseFlight(traveller);
    const [first, second, child] = [0, 1, 2].map((index) => section(traveller, index));
    await first!.person('Ada', 'May 12 1988', 'female');
    await first!.type('Email address*', 'ada.byron@mail.example');
    await second!.person('Ben', 'May 12 1987', 'male');
    await signInAtCheckout(traveller);
    await press(/^Traveler 3: Child/);
    await child!.person('Cleo', `May 12 ${thisYear - 7}`, 'female');
    await picture('signed-in');
    await pressContinue(traveller);
    await waitsFor(isAt('/air/book'));
    equal(sent, [
      [
        'Ada Byron 05/12/1988 ada.byron@mail.example',
        'Ben Byron 05/12/1987',
        `Cleo Byron 05/12/${thisYear - 7}`,
      ],
    ]);
    await type('CVV *', '123');
    await page.getByTestId('book-button').click();
    await waitsFor(isAt('/confirmationnext'));
  },
);

journey(
  'signing in fills only empty traveller sections, and the next fare keeps all names',
  async (traveller) => {
    const { page, press, waitsFor, equal } = traveller;
    await searchFlights(traveller, { case: 'noSeatMap', party: 'ad=2' });
    await chooseFlight(traveller);
    const names = () =>
      Promise.all(
        [0, 1].map((index) => section(traveller, index).place.getByLabel('First name*').inputValue()),
      );
    await section(traveller, 1).person('Ben', 'May 12 1987', 'male');
    await signInAtCheckout(traveller);
    await waitsFor(() => globalThis.document.querySelector('input')?.value === 'Sam');
    equal(await names(), ['Sam', 'Ben']);

    for (const page of ['review', 'listing']) {
      await press('Back');
      await waitsFor(isAt(`/air/${page}`));
    }
    await chooseFlight(traveller, page.getByTestId('contract-press').nth(1));
    await section(traveller, 1).place.waitFor();
    equal(await names(), ['Sam', 'Ben']);
  },
);

journey('adding a child to the party keeps the names already typed', async (traveller) => {
  const { page, press, sees, waitsFor, equal, picture } = traveller;
  const exp = 'payment_update_travelers_mweb:v2';
  await searchFlights(traveller, { case: 'noSeatMap', exp, party: 'ad=2', theme: 'dark' });
  await chooseFlight(traveller);
  const second = section(traveller, 1);
  await second.type('First name*', 'Ralph');
  // Going back must not lose what was typed.
  await press('Back');
  await waitsFor(isAt('/air/review'));
  await pressContinue(traveller);
  await second.place.waitFor();
  equal(await second.place.getByLabel('First name*').inputValue(), 'Ralph');
  await press('Add/Change');
  await page
    .getByRole('dialog')
    .getByLabel(/: Child/)
    .last()
    .click();
  await sees('Please confirm age of the child to continue');
  await press(/^Age of child 1/);
  await press('7');
  await picture('party');
  await press('Check Availability');
  await section(traveller, 2).place.waitFor();
  await waitsFor(isAt('/air/pax'));
  await sees('Traveler 3: Child (2-11 years)');
  equal(await second.place.getByLabel('First name*').inputValue(), 'Ralph');
});
