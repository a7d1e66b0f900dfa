// The app as a phone's home screen starts it: its script, and the search form.
import { openHomeSearch } from './screen';

openHomeSearch();
