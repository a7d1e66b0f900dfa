import { StyleSheet } from 'react-native';

const BLUE = '#1894ff';

export const loginFormStyles = StyleSheet.create({
  form: { width: '80%' },
  title: {
    marginVertical: 12,
    fontSize: 26,
    lineHeight: 32,
    fontWeight: '500',
    textAlign: 'center',
    color: 'black',
  },
  failure: { fontSize: 15, lineHeight: 21, color: '#B3261E' },
  field: {
    width: '100%',
    marginVertical: 10,
    paddingVertical: 12,
    paddingHorizontal: 10,
    borderWidth: 1,
    borderRadius: 5,
    borderColor: '#ced4da',
    backgroundColor: '#fff',
    fontSize: 16,
    color: '#000',
  },
  button: {
    height: 55,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 5,
    backgroundColor: BLUE,
  },
  label: { fontSize: 18, lineHeight: 24, color: 'white' },
  skip: { minHeight: 44, marginTop: 10, alignItems: 'center', justifyContent: 'center' },
  link: { fontSize: 16, lineHeight: 22, color: BLUE },
  check: { display: 'none', height: 50 },
});
