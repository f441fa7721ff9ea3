// A declaration that was handed in: the code for the border, and everything that was declared.
export { DeclarationPart } from './DeclarationPart';
export { declarationSections } from './declarationSections';
export { DetailSummitInformationContainer } from './DetailSummitInformationContainer';
export { EmptyScreenWithNavigate } from './EmptyScreenWithNavigate';
