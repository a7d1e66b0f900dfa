import { connectServices } from '../../../../test/standIn';
import { checkUmnr, type UmnrCheckInput } from './unaccompaniedMinors';

test('a check for minors that got an HTML page as its response is repeated on the next press', async () => {
  const { options, callsOf } = connectServices({ intercept: () => '<html>Sign in</html>' });
  const departure = { departDate: '2030-05-05T10:00:00' };
  const question = {
    travelerList: [{ Type: 'CHILD', BirthDate: '01/01/2020' }],
    contractDetail: { ContractLocatorKey: 'K1', trips: [{ stops: 0, ListOfFlight: [departure] }] },
    cid: 1,
    tripType: 1,
    EnableUMNRService: true,
  } as unknown as UmnrCheckInput;
  await checkUmnr(question);
  options.intercept = () => ({ Data: { IsContractBookable: true } });
  expect(await checkUmnr(question, true)).toBe(0);
  expect(callsOf('getumnrresponse')).toHaveLength(2);
});
