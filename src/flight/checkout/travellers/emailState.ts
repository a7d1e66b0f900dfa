import { perStore } from '../../store/perStore';

/** What a booking has told of the e-mail address. */
export type EmailState = {
  /** The e-mail address with which no booking could be made. */
  refusedEmail: string | null;
};

export const emailState = perStore<EmailState>(() => ({
  refusedEmail: null,
}));
