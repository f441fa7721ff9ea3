// The features with which a journey is prepared. They share most of their code, so they are fetched together.
export * from '@/app/modules/declaration_lists';
export * from '@/app/modules/declaration_form';
export * from '@/app/modules/attachments';
export * from '@/app/modules/chat';
export * from '@/app/modules/declaration_detail';
export * from '@/app/modules/form';
export * from '@/app/modules/group_declaration';
export * from '@/app/modules/home_widgets';
export * from '@/app/modules/passport_scan';
export * from '@/app/modules/payment';
export * from '@/app/modules/portal_login';
export * from '@/app/modules/profile';
export * from '@/app/modules/tourism';
export * from '@/app/modules/travel_sections';
export * from '@/app/modules/visa';
export * from '@/app/modules/visa_form';
export * from '@/app/modules/web';
