import { connectServices } from '../../../../test/standIn';
import { checkUmnr, type UmnrQuestion } from './minorsAlone';

test('a web page in place of the rules for minors refuses no child, and the next press asks again', async () => {
  const { options, callsOf } = connectServices({ meanwhile: () => '<html>Sign in</html>' });
  const departure = { departDate: '2030-05-05T10:00:00' };
  const question = {
    travelerList: [{ Type: 'CHILD', BirthDate: '01/01/2020' }],
    contractDetail: { ContractLocatorKey: 'K1', trips: [{ stops: 0, ListOfFlight: [departure] }] },
    cid: 1,
    tripType: 1,
    EnableUMNRService: true,
  } as unknown as UmnrQuestion;
  await checkUmnr(question);
  options.meanwhile = () => ({ Data: { IsContractBookable: true } });
  expect(await checkUmnr(question, true)).toBe(0);
  expect(callsOf('getumnrresponse')).toHaveLength(2);
});
