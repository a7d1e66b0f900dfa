import { perStore } from '../../store/perStore';

export type EmailState = {
  /** E-mail address with which a booking was refused. */
  refusedEmail: string | null;
};

export const emailState = perStore<EmailState>(() => ({
  refusedEmail: null,
}));
