// Entry point that starts the app like a phone's home screen: its script and the search form.
import { openHomeSearch } from './screen';

openHomeSearch();
