// The conversation between a traveller and the officers who decide about the visa.
export { MessageContainer } from './MessageContainer';
export { saveServerMessage } from './send/saveServerMessage';
