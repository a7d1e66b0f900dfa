import axios, { AxiosError } from 'axios';
import { apiRequest } from './apiRequest';

const answerWith = (status: number, statusText: string, data: unknown) => {
  axios.defaults.adapter = async (config) => {
    const answer = { status, statusText, data, config, headers: {} };
    if (config.validateStatus?.(status)) return answer;
    throw new AxiosError('Refused', 'ERR_BAD_REQUEST', config, {}, answer);
  };
};

test("a response with any status is returned, regardless of the caller's own status check", async () => {
  answerWith(404, 'Not Found', { Message: 'no car' });
  const heard = jest.fn();
  const options = { method: 'POST', data: {}, validateStatus: () => false };
  const result = await apiRequest('https://h.example/car', options, heard);
  expect(result).toEqual({ statusCode: 404, message: 'Not Found', response: { Message: 'no car' } });
  expect(heard.mock.calls).toEqual([[result]]);
  expect(heard.mock.calls[0][0]).toBe(result);
});

test('a request without a response returns a record with the error code', async () => {
  axios.defaults.adapter = async (config) => {
    throw new AxiosError('timeout of 60000ms exceeded', 'ECONNABORTED', config);
  };
  expect(await apiRequest('https://h.example/car')).toEqual({
    statusCode: 'ECONNABORTED',
    message: 'timeout of 60000ms exceeded',
    response: null,
  });
});

test.each([
  ['json', null],
  ['text', '<html>Sign in to the network</html>'],
] as const)(
  'a web page received in place of %s is returned only if text was expected',
  async (responseType, response) => {
    answerWith(200, 'OK', '<html>Sign in to the network</html>');
    expect(await apiRequest('https://h.example/buy', { responseType })).toMatchObject({ response });
  },
);

test('a callback that throws is called once and does not make the request fail', async () => {
  answerWith(200, 'OK', { CarDetails: {} });
  const heard = jest.fn(() => {
    throw new Error('screen is gone');
  });
  expect(await apiRequest('https://h.example/car', {}, heard)).toMatchObject({ statusCode: 200 });
  expect(heard).toHaveBeenCalledTimes(1);
});
