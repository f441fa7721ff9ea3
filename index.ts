// First of all the loader of what is fetched later: some modules use it as soon as they run.
import 'expo';
import './app/main';
