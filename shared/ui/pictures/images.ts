/*
 * Gathers the pictures that ship with the app into one table, so that components ask for a picture
 * by key and don't import its file. The files are imported statically, grouped by folder, and the
 * table gives them the keys that the rest of the app uses. A key and its file often have different
 * names, so look at the table before you replace a file. Some files serve several keys: the
 * British flag is both `ENGLAND` and `ENGLISH_FLAG`, and a change to that one import changes both.
 * The square flags come from the `flag-icons` package, except the Spanish one, which is the app's
 * own.
 */
import causewayBackdrop from '@/assets/pictures/backdrops/causeway.svg';
import chatBackdrop from '@/assets/pictures/backdrops/chat.svg';
import coastBackdrop from '@/assets/pictures/backdrops/coast.svg';
import complaintBackdrop from '@/assets/pictures/backdrops/complaint.svg';
import counterBackdrop from '@/assets/pictures/backdrops/counter.svg';
import facesBackdrop from '@/assets/pictures/backdrops/faces.svg';
import gateBackdrop from '@/assets/pictures/backdrops/gate.svg';
import helpCentreBackdrop from '@/assets/pictures/backdrops/help_centre.svg';
import homeBackdrop from '@/assets/pictures/backdrops/home.svg';
import hotlineBackdrop from '@/assets/pictures/backdrops/hotline.svg';
import policeReportBackdrop from '@/assets/pictures/backdrops/police_report.svg';
import questionBackdrop from '@/assets/pictures/backdrops/question.svg';
import rootsBackdrop from '@/assets/pictures/backdrops/roots.svg';
import seaBackdrop from '@/assets/pictures/backdrops/sea.svg';
import sunriseBackdrop from '@/assets/pictures/backdrops/sunrise.svg';
import visaSectionBackdrop from '@/assets/pictures/backdrops/visa_section.svg';
import visitorBackdrop from '@/assets/pictures/backdrops/visitor.svg';
import windowSeatBackdrop from '@/assets/pictures/backdrops/window_seat.svg';
import arrivalCard from '@/assets/pictures/cards/arrival.svg';
import visaCard from '@/assets/pictures/cards/visa.svg';
import visaRefusedCard from '@/assets/pictures/cards/visa_refused.svg';
import alipayMark from '@/assets/pictures/companies/alipay.svg';
import appGalleryMark from '@/assets/pictures/companies/app_gallery.svg';
import appStoreMark from '@/assets/pictures/companies/app_store.svg';
import appleMark from '@/assets/pictures/companies/apple.svg';
import cellcardMark from '@/assets/pictures/companies/cellcard.svg';
import dinersClubMark from '@/assets/pictures/companies/diners_club.svg';
import facebookMark from '@/assets/pictures/companies/facebook.svg';
import googleMark from '@/assets/pictures/companies/google.svg';
import jcbMark from '@/assets/pictures/companies/jcb.svg';
import kakaotalkMark from '@/assets/pictures/companies/kakaotalk.svg';
import lineMark from '@/assets/pictures/companies/line.svg';
import mastercardMark from '@/assets/pictures/companies/mastercard.svg';
import metfoneMark from '@/assets/pictures/companies/metfone.svg';
import playStoreMark from '@/assets/pictures/companies/play_store.svg';
import smartMark from '@/assets/pictures/companies/smart.svg';
import telegramMark from '@/assets/pictures/companies/telegram.svg';
import unionpayMark from '@/assets/pictures/companies/unionpay.svg';
import visaMark from '@/assets/pictures/companies/visa.svg';
import wechatMark from '@/assets/pictures/companies/wechat.svg';
import whatsappMark from '@/assets/pictures/companies/whatsapp.svg';
import youtubeMark from '@/assets/pictures/companies/youtube.svg';
import bottomLeftOrnament from '@/assets/pictures/covers/bottom_left.svg';
import groundOrnament from '@/assets/pictures/covers/ground.svg';
import palmCornerOrnament from '@/assets/pictures/covers/palm_corner.svg';
import topLeftOrnament from '@/assets/pictures/covers/top_left.svg';
import topRightOrnament from '@/assets/pictures/covers/top_right.svg';
import spainFlag from '@/assets/pictures/flags/spain.svg';
import orvantaLogo from '@/assets/pictures/logo/orvanta.svg';
import orvantaWhiteLogo from '@/assets/pictures/logo/orvanta_white.svg';
import nearbyMap from '@/assets/pictures/maps/nearby.svg';
import satelliteMap from '@/assets/pictures/maps/satellite.svg';
import standardMap from '@/assets/pictures/maps/standard.svg';
import terrainMap from '@/assets/pictures/maps/terrain.svg';
import customsOffice from '@/assets/pictures/offices/customs.svg';
import fireOffice from '@/assets/pictures/offices/fire.svg';
import healthOffice from '@/assets/pictures/offices/health.svg';
import hospitalOffice from '@/assets/pictures/offices/hospital.svg';
import policeOffice from '@/assets/pictures/offices/police.svg';
import tourismOffice from '@/assets/pictures/offices/tourism.svg';
import offlinePicture from '@/assets/pictures/offline.svg';
import passportPagePicture from '@/assets/pictures/passport_page.svg';
import accountPerson from '@/assets/pictures/people/account.svg';
import globePerson from '@/assets/pictures/people/globe.svg';
import travellerPerson from '@/assets/pictures/people/traveller.svg';
import firePin from '@/assets/pictures/pins/fire.svg';
import hospitalPin from '@/assets/pictures/pins/hospital.svg';
import placePin from '@/assets/pictures/pins/place.svg';
import policePin from '@/assets/pictures/pins/police.svg';
import templePin from '@/assets/pictures/pins/temple.svg';
import acceptTile from '@/assets/pictures/tiles/accept.svg';
import addArrivalTile from '@/assets/pictures/tiles/add_arrival.svg';
import addProfileTile from '@/assets/pictures/tiles/add_profile.svg';
import addVisaTile from '@/assets/pictures/tiles/add_visa.svg';
import arrivalsTile from '@/assets/pictures/tiles/arrivals.svg';
import cashTile from '@/assets/pictures/tiles/cash.svg';
import checkVisaTile from '@/assets/pictures/tiles/check_visa.svg';
import documentTile from '@/assets/pictures/tiles/document.svg';
import editArrivalTile from '@/assets/pictures/tiles/edit_arrival.svg';
import evisaTile from '@/assets/pictures/tiles/evisa.svg';
import folderTile from '@/assets/pictures/tiles/folder.svg';
import groupFormTile from '@/assets/pictures/tiles/group_form.svg';
import individualTile from '@/assets/pictures/tiles/individual.svg';
import individualFormTile from '@/assets/pictures/tiles/individual_form.svg';
import pictureTile from '@/assets/pictures/tiles/picture.svg';
import profileListTile from '@/assets/pictures/tiles/profile_list.svg';
import profilesTile from '@/assets/pictures/tiles/profiles.svg';
import submittedTile from '@/assets/pictures/tiles/submitted.svg';
import visasTile from '@/assets/pictures/tiles/visas.svg';
import cnFlag from 'flag-icons/flags/1x1/cn.svg';
import frFlag from 'flag-icons/flags/1x1/fr.svg';
import gbFlag from 'flag-icons/flags/1x1/gb.svg';
import jpFlag from 'flag-icons/flags/1x1/jp.svg';
import khFlag from 'flag-icons/flags/1x1/kh.svg';
import krFlag from 'flag-icons/flags/1x1/kr.svg';
import thFlag from 'flag-icons/flags/1x1/th.svg';
import vnFlag from 'flag-icons/flags/1x1/vn.svg';

/** All pictures that are part of the app. */
const pictures = {
  BG_VISA_HOME: windowSeatBackdrop,
  ZEZODEISM: sunriseBackdrop,
  BG_HOME: homeBackdrop,
  BG_COUNTER: counterBackdrop,
  BG_BUY_TICKET: facesBackdrop,
  TAPRUM: rootsBackdrop,
  AVATAR_ACCOUNT: accountPerson,
  PROFILE: travellerPerson,
  ENGLAND: gbFlag,
  DOREDURU: khFlag,
  FRENCH: frFlag,
  DROP_LOCATION: placePin,
  NO_IMAGE_DOC: documentTile,
  FOLDER: folderTile,
  LOGO_WEXMOR: orvantaLogo,
  IMAGE: pictureTile,
  BG_UPDATE: causewayBackdrop,
  HOTLINE_APPLE: hotlineBackdrop,
  ICON_VISA: visasTile,
  HOME_LEFT_CORNER: palmCornerOrnament,
  TERRAIN: terrainMap,
  SATELLITE: satelliteMap,
  STANDARD: standardMap,
  WEXMORLOGO: orvantaLogo,
  WEXMORLOGO_WHITE: orvantaWhiteLogo,
  CARD_FOREIGNER: visitorBackdrop,
  QR_COVER: arrivalCard,
  QR_VISA_COVER: visaCard,
  QR_REJECT_VISA: visaRefusedCard,
  CUSTOM_LOGO: customsOffice,
  HEALTH_LOGO: healthOffice,
  MOT_LOGO: tourismOffice,
  INDIVIDUAL: individualTile,
  VIEW_PROFILE: profilesTile,
  MY_VISA: editArrivalTile,
  CHECK_VISA: checkVisaTile,
  MY_ARRIVAL: arrivalsTile,
  ADD_PROFILE: addProfileTile,
  ADD_VISA: addVisaTile,
  ADD_ARRIVAL: addArrivalTile,
  GLOBAL_FLAG: globePerson,
  KHMER_FLAG: khFlag,
  CHINESE_FLAG: cnFlag,
  VIETNAM_FLAG: vnFlag,
  ENGLISH_FLAG: gbFlag,
  JAPAN_FLAG: jpFlag,
  KOREA_FLAG: krFlag,
  THAI_FLAG: thFlag,
  FRENCH_FLAG: frFlag,
  SPAIN_FLAG: spainFlag,
  GOOGLE_LOGO: googleMark,
  FACEBOOK_LOGO: facebookMark,
  APPLE_LOGO: appleMark,
  YOUTUBE: youtubeMark,
  MRZ_SAMPLE: passportPagePicture,
  SEA_BACKGROUND: seaBackdrop,
  VISA_SECTION: visaSectionBackdrop,
  LINE: lineMark,
  KAKAO_TALK: kakaotalkMark,
  WHATSAPP: whatsappMark,
  WECHAT: wechatMark,
  TELEGRAM: telegramMark,
  NO_CONNECTION: offlinePicture,
  DC: dinersClubMark,
  JCB: jcbMark,
  MASTER_CARD: mastercardMark,
  UNIONPAY: unionpayMark,
  VISA: visaMark,
  ALIPAY: alipayMark,
  WECHAT_PAY: wechatMark,
  CASH: cashTile,
  KOH_KONG: coastBackdrop,
  ZEZODE_THOM: gateBackdrop,
  METFONE: metfoneMark,
  CELL_CARD: cellcardMark,
  SMART: smartMark,
  HOTLINE1: complaintBackdrop,
  HOTLINE2: questionBackdrop,
  HOTLINE3: policeReportBackdrop,
  HOTLINE_CALL: helpCentreBackdrop,
  MAP: nearbyMap,
  POLICE: policePin,
  HOSPITAL: hospitalPin,
  FIRE_FIGHTER: firePin,
  BRASK: policeOffice,
  HOSPITAL_LOGO: hospitalOffice,
  FIRE_FIGHTER_LOGO: fireOffice,
  CHAT_BACKGROUND: chatBackdrop,
  PIN_ZEZODE_WAT: templePin,
  E_VISA: evisaTile,
  APP_STORE: appStoreMark,
  PLAY_STORE: playStoreMark,
  APP_GALLERY: appGalleryMark,
  ACCEPT: acceptTile,
  DENOICON: submittedTile,
  INDIVIDUAL_MENU: individualFormTile,
  GROUP_MENU: groupFormTile,
  LISTICON: profileListTile,
  COVER_BG: groundOrnament,
  COVER_BL: bottomLeftOrnament,
  COVER_TL: topLeftOrnament,
  COVER_TR: topRightOrnament,
};

/**
 * The permitted keys are derived from the table, so a new entry can be used at once, and removing
 * or renaming one makes the compiler report the places that still name it, such as the `image` of
 * a `PictureCard`. The type is taken from `pictures` and not from `IMAGES`, because `IMAGES` is
 * itself declared with this type and the two would refer to each other in a circle.
 */
export type ImageKey = keyof typeof pictures;

/**
 * This is the same object as `pictures` under a stricter type, not a copy. `Readonly` stops
 * assignments when the code is compiled, but nothing freezes the object at run time. The
 * annotation also makes the compiler check that each entry counts as a number, the form in which
 * `Picture` and the `instead` of `TransformImageView` take the app's own pictures. Treat the value
 * as a handle to pass on, not as something to calculate with or to store. It doesn't identify a
 * key either: `IMAGES.KHMER_FLAG` and `IMAGES.DOREDURU` are equal, because both hold the same
 * import.
 */
export const IMAGES: Readonly<Record<ImageKey, number>> = pictures;
