import { settings } from '@/platform/settings';
import { IMAGES } from './pictures/images';

const NETWORKS = [IMAGES.METFONE, IMAGES.CELL_CARD, IMAGES.SMART];

/** Groups the digits of a number: "+85512345678" becomes "(+855) 12 345 678". */
const grouped = (phone: string) => phone.replace(/^(\+\d{3})(\d{2})(\d{3})(\d+)$/, '($1) $2 $3 $4');

/** The number of the operator's hotline in each telephone network. */
export const HOTLINE_NUMBERS = settings.hotline.phones.map((phone, index) => ({ phone, phoneDisplay: grouped(phone), image: NETWORKS[index] }));
