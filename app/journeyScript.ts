// The features with which a journey is prepared. They share most of their code, so they are one script.
export * as attachments from './modules/attachments';
export * as chat from './modules/chat';
export * as declaration_detail from './modules/declaration_detail';
export * as declaration_form from './modules/declaration_form';
export * as declaration_lists from './modules/declaration_lists';
export * as form from './modules/form';
export * as form_pages from './modules/form_pages';
export * as group_declaration from './modules/group_declaration';
export * as home_widgets from './modules/home_widgets';
export * as passport_scan from './modules/passport_scan';
export * as payment from './modules/payment';
export * as portal_login from './modules/portal_login';
export * as profile from './modules/profile';
export * as tourism from './modules/tourism';
export * as visa from './modules/visa';
export * as visa_form from './modules/visa_form';
export * as web from './modules/web';
