// Where a traveller finds help: questions and films, the hotline with its pages, and numbers to call.
export { ConfirmToken } from './ConfirmToken';
export { HotlineListing } from './HotlineListing';
export { TutorialContainer } from './TutorialContainer';
export { YoutubeVideoContainer } from './YoutubeVideoContainer';
