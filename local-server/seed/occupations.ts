/*
 * Turns a hand-aligned table of occupations, one row each with a name in nine languages, into the
 * seed records that are exported as `occupations`. The work is done once, when the module loads:
 * `table` reads the text into rows under the given column names, and each row is then reshaped
 * into a key, its name fields and its search terms before the whole list goes through `published`.
 * Nothing changes the list here afterwards. The row with the key `other` is special: it alone is
 * given the order `OTHER`, the number by which forms recognise it, so that key and that constant
 * belong together.
 */
import { LANGUAGES, published, searchTerms, table, textFields, type SeedRecord } from './records';

/**
 * Ten cells to a row, split by `|`: first the key, then the names in English, Khmer, Chinese,
 * Japanese, Korean, Thai, Vietnamese, French and Spanish. The cells carry no language mark, so
 * their order must match `LANGUAGES`; a cell left out or swapped would put names under the wrong
 * language. A name may hold commas, spaces or a middle dot, as in `Nghệ sĩ, nhà thiết kế`, but not
 * `|`, nor a backtick or `${`, which would end or alter the template text. Keys are unique and
 * stay the same when a wording changes. The spaces that line up the columns are only for the
 * reader.
 */
const ROWS = `
  accountant   | Accountant                  | គណនេយ្យករ                     | 会计           | 会計士               | 회계사              | นักบัญชี                | Kế toán                  | Comptable                     | Contable
  actor        | Actor or performer          | តារាសម្ដែង                     | 演员           | 俳優・芸能人          | 배우 또는 공연자       | นักแสดง                | Diễn viên                | Acteur ou artiste de scène    | Actor o artista escénico
  architect    | Architect                   | ស្ថាបត្យករ                      | 建筑师         | 建築家               | 건축가              | สถาปนิก                | Kiến trúc sư             | Architecte                    | Arquitecto
  artist       | Artist or designer          | វិចិត្រករ ឬអ្នករចនា               | 艺术家或设计师   | 芸術家・デザイナー      | 예술가 또는 디자이너    | ศิลปินหรือนักออกแบบ        | Nghệ sĩ, nhà thiết kế     | Artiste ou designer           | Artista o diseñador
  athlete      | Athlete or coach            | អត្តពលិក ឬគ្រូបង្វឹក              | 运动员或教练     | スポーツ選手・コーチ    | 운동선수 또는 코치      | นักกีฬาหรือผู้ฝึกสอน        | Vận động viên, huấn luyện viên | Sportif ou entraîneur     | Deportista o entrenador
  bank         | Bank employee               | បុគ្គលិកធនាគារ                 | 银行职员        | 銀行員               | 은행원              | พนักงานธนาคาร           | Nhân viên ngân hàng       | Employé de banque             | Empleado de banca
  business     | Business owner              | ម្ចាស់អាជីវកម្ម                  | 企业主         | 経営者・自営業         | 사업가              | เจ้าของธุรกิจ             | Chủ doanh nghiệp          | Chef d’entreprise             | Empresario
  clergy       | Member of a religious order | អ្នកបួស ឬបុគ្គលិកសាសនា            | 宗教人士        | 宗教家               | 종교인              | นักบวช                  | Tu sĩ                    | Religieux                     | Religioso
  construction | Construction worker         | កម្មករសំណង់                     | 建筑工人        | 建設作業員            | 건설 노동자           | คนงานก่อสร้าง            | Công nhân xây dựng        | Ouvrier du bâtiment           | Trabajador de la construcción
  consultant   | Consultant                  | អ្នកប្រឹក្សា                      | 顾问           | コンサルタント          | 컨설턴트             | ที่ปรึกษา                 | Chuyên gia tư vấn         | Consultant                    | Consultor
  cook         | Cook                        | ចុងភៅ                         | 厨师           | 料理人               | 요리사              | พ่อครัวแม่ครัว             | Đầu bếp                  | Cuisinier                     | Cocinero
  crew         | Aircraft or ship crew       | បុគ្គលិកយន្តហោះ ឬនាវា            | 机组或船员      | 乗務員・船員           | 항공기 또는 선박 승무원   | ลูกเรือเครื่องบินหรือเรือ     | Thành viên tổ bay, thủy thủ | Membre d’équipage           | Tripulante de avión o barco
  dentist      | Dentist                     | ទន្តបណ្ឌិត                      | 牙医           | 歯科医師             | 치과 의사            | ทันตแพทย์                | Nha sĩ                   | Dentiste                      | Dentista
  diplomat     | Diplomat                    | អ្នកការទូត                      | 外交官         | 外交官               | 외교관              | นักการทูต                | Nhà ngoại giao            | Diplomate                     | Diplomático
  doctor       | Doctor                      | វេជ្ជបណ្ឌិត                      | 医生           | 医師                 | 의사               | แพทย์                   | Bác sĩ                   | Médecin                       | Médico
  driver       | Driver                      | អ្នកបើកបរ                      | 司机           | 運転手               | 운전기사             | คนขับรถ                 | Tài xế                   | Chauffeur                     | Conductor
  engineer     | Engineer                    | វិស្វករ                         | 工程师         | エンジニア             | 엔지니어             | วิศวกร                  | Kỹ sư                    | Ingénieur                     | Ingeniero
  factory      | Factory worker              | កម្មកររោងចក្រ                  | 工厂工人        | 工場勤務             | 공장 근로자           | พนักงานโรงงาน           | Công nhân nhà máy         | Ouvrier d’usine               | Operario de fábrica
  farmer       | Farmer                      | កសិករ                         | 农民           | 農業従事者            | 농업인              | เกษตรกร                 | Nông dân                 | Agriculteur                   | Agricultor
  government   | Government employee         | មន្ត្រីរាជការ                    | 公务员         | 公務員               | 공무원              | ข้าราชการ                | Công chức                | Fonctionnaire                 | Empleado público
  guide        | Tour guide                  | មគ្គុទ្ទេសក៍ទេសចរណ៍               | 导游           | ツアーガイド           | 관광 가이드           | มัคคุเทศก์                | Hướng dẫn viên du lịch    | Guide touristique             | Guía turístico
  homemaker    | Homemaker                   | មេផ្ទះ                         | 家庭主妇或主夫   | 主婦・主夫            | 주부               | แม่บ้านหรือพ่อบ้าน          | Nội trợ                  | Au foyer                      | Persona dedicada al hogar
  hotel        | Hotel or restaurant employee | បុគ្គលិកសណ្ឋាគារ ឬភោជនីយដ្ឋាន     | 酒店或餐厅员工   | ホテル・飲食店勤務      | 호텔 또는 식당 직원      | พนักงานโรงแรมหรือร้านอาหาร  | Nhân viên khách sạn, nhà hàng | Employé d’hôtel ou de restaurant | Empleado de hotel o restaurante
  it           | Software or IT specialist   | អ្នកជំនាញព័ត៌មានវិទ្យា              | 软件或信息技术人员 | IT技術者             | IT 전문가            | ผู้เชี่ยวชาญด้านไอที         | Chuyên viên công nghệ thông tin | Informaticien            | Especialista en informática
  journalist   | Journalist                  | អ្នកកាសែត                      | 记者           | 記者・報道関係者        | 기자               | ผู้สื่อข่าว                | Nhà báo                  | Journaliste                   | Periodista
  judge        | Judge or prosecutor         | ចៅក្រម ឬព្រះរាជអាជ្ញា             | 法官或检察官     | 裁判官・検察官          | 판사 또는 검사         | ผู้พิพากษาหรืออัยการ        | Thẩm phán, công tố viên    | Juge ou procureur             | Juez o fiscal
  lawyer       | Lawyer                      | មេធាវី                         | 律师           | 弁護士               | 변호사              | ทนายความ                | Luật sư                  | Avocat                        | Abogado
  manager      | Manager                     | អ្នកគ្រប់គ្រង                     | 经理           | 管理職               | 관리자              | ผู้จัดการ                 | Quản lý                  | Cadre ou responsable          | Directivo
  mechanic     | Mechanic or electrician     | ជាងម៉ាស៊ីន ឬជាងអគ្គិសនី            | 机修工或电工     | 整備士・電気工事士       | 정비사 또는 전기 기사     | ช่างยนต์หรือช่างไฟฟ้า       | Thợ máy, thợ điện         | Mécanicien ou électricien     | Mecánico o electricista
  military     | Member of the armed forces  | យោធិន                         | 军人           | 軍人                 | 군인               | ทหาร                   | Quân nhân                | Militaire                     | Militar
  ngo          | Aid or NGO worker           | បុគ្គលិកអង្គការមិនមែនរដ្ឋាភិបាល      | 非政府组织人员   | NGO職員              | 비정부 기구 직원        | เจ้าหน้าที่องค์กรพัฒนาเอกชน   | Nhân viên tổ chức phi chính phủ | Employé d’ONG            | Trabajador de una ONG
  nurse        | Nurse                       | គិលានុបដ្ឋាក                     | 护士           | 看護師               | 간호사              | พยาบาล                  | Điều dưỡng               | Infirmier                     | Enfermero
  office       | Office employee             | បុគ្គលិកការិយាល័យ                | 办公室职员      | 会社員               | 회사원              | พนักงานออฟฟิศ            | Nhân viên văn phòng       | Employé de bureau             | Empleado de oficina
  pharmacist   | Pharmacist                  | ឱសថការី                        | 药剂师         | 薬剤師               | 약사               | เภสัชกร                 | Dược sĩ                  | Pharmacien                    | Farmacéutico
  photographer | Photographer                | អ្នកថតរូប                       | 摄影师         | 写真家               | 사진작가             | ช่างภาพ                 | Nhiếp ảnh gia             | Photographe                   | Fotógrafo
  pilot        | Pilot                       | អ្នកបើកយន្តហោះ                  | 飞行员         | パイロット             | 조종사              | นักบิน                   | Phi công                 | Pilote                        | Piloto
  police       | Police officer              | មន្ត្រីនគរបាល                    | 警察           | 警察官               | 경찰관              | ตำรวจ                   | Cảnh sát                 | Policier                      | Policía
  researcher   | Scientist or researcher     | អ្នកវិទ្យាសាស្ត្រ ឬអ្នកស្រាវជ្រាវ      | 科研人员        | 研究者               | 과학자 또는 연구원       | นักวิทยาศาสตร์หรือนักวิจัย     | Nhà khoa học, nhà nghiên cứu | Scientifique ou chercheur  | Científico o investigador
  retired      | Retired                     | និវត្តជន                        | 退休人员        | 定年退職者            | 은퇴자              | ผู้เกษียณอายุ              | Đã nghỉ hưu              | Retraité                      | Jubilado
  sales        | Salesperson                 | អ្នកលក់                         | 销售人员        | 販売・営業            | 판매원              | พนักงานขาย               | Nhân viên bán hàng        | Vendeur ou commercial         | Vendedor
  student      | Student or pupil            | និស្សិត ឬសិស្ស                    | 学生           | 学生・生徒            | 학생               | นักเรียนหรือนักศึกษา         | Học sinh, sinh viên       | Étudiant ou élève             | Estudiante
  teacher      | Teacher or professor        | គ្រូបង្រៀន ឬសាស្ត្រាចារ្យ            | 教师或教授      | 教師・教授            | 교사 또는 교수         | ครูหรืออาจารย์             | Giáo viên, giảng viên      | Enseignant ou professeur      | Profesor
  translator   | Translator or interpreter   | អ្នកបកប្រែ                      | 翻译           | 翻訳者・通訳者          | 번역가 또는 통역사       | นักแปลหรือล่าม             | Phiên dịch, biên dịch      | Traducteur ou interprète      | Traductor o intérprete
  unemployed   | Not employed                | គ្មានការងារធ្វើ                   | 无业           | 無職                 | 무직               | ไม่ได้ทำงาน               | Không đi làm              | Sans emploi                   | Sin empleo
  child        | Child below school age      | កុមារមិនទាន់ចូលរៀន               | 学龄前儿童      | 未就学児              | 미취학 아동           | เด็กก่อนวัยเรียน            | Trẻ chưa đi học           | Enfant non scolarisé          | Menor de edad escolar
  writer       | Writer                      | អ្នកនិពន្ធ                       | 作家           | 作家                 | 작가               | นักเขียน                 | Nhà văn                  | Écrivain                      | Escritor
  other        | Other                       | ផ្សេងៗ                         | 其他           | その他               | 기타               | อื่น ๆ                   | Khác                     | Autre                         | Otra
`;

/** Forms ask for the traveller's own words when the row with this order is chosen. */
export const OTHER = 999;

/**
 * Each row is split into its key and the rest, so `names` holds just the language columns. For
 * `bank` the search terms are built from `Bank employee`, `银行职员`, `Nhân viên ngân hàng` and the
 * other six names, which lets one occupation be found in any of the nine languages; the key itself
 * is not among them. For `other` the condition yields an object with order 999; for the remaining
 * rows it yields `false`, and spreading `false` adds no field, so those records leave here without
 * an `order`. Renaming the key `other` in the table would drop that order without any type error.
 */
export const occupations = published<SeedRecord>(
  table(['key', ...LANGUAGES], ROWS).map(({ key, ...names }) => ({
    key,
    ...textFields('name', names),
    ...(key === 'other' && { order: OTHER }),
    keywords: searchTerms(...Object.values(names)),
  })),
);
