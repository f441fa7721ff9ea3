// Must come first: it contains the loader for late imports, which some modules use as soon as they run.
import 'expo';
import './app/main';
