// Help for travellers: questions and answers, films, the hotline with its web pages, and phone numbers.
export { ConfirmToken } from './ConfirmToken';
export { HotlineListing } from './HotlineListing';
export { TutorialContainer } from './TutorialContainer';
export { YoutubeVideoContainer } from './YoutubeVideoContainer';
