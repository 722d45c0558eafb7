/** Which number stands behind each place in the list of levels, and whether the hints of a level are texts or a picture. */
import { levelTexts } from '../levelTexts.ts'
import { table } from '../table.ts'

/** A level's place in the table, which nothing but its row and the chapters tell: its number is another. */
export type LevelPlace = number & { readonly isPlace: true }

export class LevelCfg {
  declare id: LevelPlace

  constructor(
    /** The level's number, by which all else knows it. */
    readonly BaseID: number,
    /** 1: two texts, 2: one picture. */
    readonly TipsType: 1 | 2,
  ) {}

  /** The hint, or the name of the picture. */
  get TipsOne() {
    return this.TipsType === 2 ? String(this.BaseID) : (levelTexts[this.BaseID]?.hint ?? '')
  }

  /** The answer. */
  get TipsTwo() {
    return this.TipsType === 2 ? undefined : (levelTexts[this.BaseID]?.answer ?? '')
  }

  /** Caption of the solved level. */
  get PassText() {
    return levelTexts[this.BaseID]?.caption ?? ''
  }
}

/**
 * All levels of the chapters. A level's id is its place here, from 1: only append, whatever the order, so that ids stay what they are.
 */
const numbers = [
  -94, -93, -83, -82, -49, -48, -47, -41, -40, -39, -37, -36, -35, -34, -33, -32, -31, -10, -5, -4, 2, 7, 10, 12, 13, 14, 16, 17,
  20, 22, 23, 24, 26, 28, 34, 36, 37, 38, 41, 45, 62, 64, 65, 68, 74, 88, 92, 94, 97, 99, 101, 105, 107, 114, 120, 137, 139, 143,
  147, 150, 155, 165, 169, 171, 189, 192, 199, 214, 215, 216, 221, 228, 229, 230, 254, 257, 258, 261, 262, 263, 264, 269, 271,
  272, 276, 288, 289, 293, 294, 296, 309, 311, 313, 321, 323, 324, 326, 327, 329, 331, 335, 340, 347, 353, 354, 355, 359, 360,
  361, 363, 372, 385, 388, 397, 399, 402, 405, 406, 411, 414, 423, 432, 437, 439, 447, 452, 471, 472, 474, 476, 478, 479, 480,
  481, 482, 485, 492, 493, 495, 496, 505, 510, 511, 513, 514, 516, 519, 520, 521, 522, 523, 524, 531, 532, 538, 539, 540, 545,
  549, 552, 558, 559, 560, 562, 565, 573, 574, 580, 581, 584, 587, 591, 593, 599, 600, 605, 606, 617, 618, 619, 620, 622, 627,
  630, 631, 635, 636, 637, 639, 640, 644, 645, 647, 650, 651, 652, 654, 656, 657, 660, 661, 663, 664, 665, 668, 669, 671, 672,
  673, 677, 684, 686, 689, 690, 694, 695, 696, 706, 707, 708, 709, 710, 714, 715, 716, 717, 718, 720, 721, 722, 723, 725, 727,
  729, 730, 731, 732, 733, 734, 735, 740, 741, 743, 756, 757, 759, 761, 765, 766, 770, 773, 774, 776, 781, 782, 790, 791, 792,
  793, 794, 795, 796, 797, 798, 802, 806, 807, 808, 809, 810, 811, 830, 831, 832, 833, 835, 837, 838, 842, 843, 848, 849, 850,
  851, 852, 853, 871, 872, 873, 874, 875, 876, 877, 879, 884, 885, 886, 887, 888, 889, 890, 896, 897, 898, 900, 901, 903, 904,
  905, 906, 907, 910, 911, 914, 915, 916, 917, 919, 920, 921, 926, 927, 928, 929, 930, 932, 933, 937, 941, 942, 947, 948, 950,
  951, 955, 956, 960, 968, 969, 970, 971, 975, 994, 1006, 1009, 1010, 1011, 1012, 1013, 1017, 1019, 1025, 1033, 1044, 1045, 1046,
  1047, 1048, 1053, 1054, 1056, 1057, 1058, 1059, 1060, 1066, 1079, 1080, 1081, 1082, 1084, 1085, 1088, 1089, 1090, 1091, 1092,
  1093, 1096, 1098, 1099, 1100, 1101, 1103, 1104, 1105, 1106, 1117, 1119, 1120, 1122, 1124, 1139, 1140, 1141, 1142, 1143, 1144,
  1145, 1146, 1147, 1148, 1149, 1150, 1151, 1152, 1153, 1154, 1155, 1156, 1157, 1158, 1159, 1160, 1161, 1162, 1163, 1164, 1165,
  1166, 1167, 1168, 1169, 1170, 1171, 1172, 1173, 1174, 1175, 1176, 1177, 1178, 1220, 1221, 1222, 1223, 1224, 1225, 1226, 1227,
  1228, 1230, 1231, 1232, 1233, 1234, 1235, 1236, 1237, 1238, 1239, 1240, 1241, 1242, 1243, 1244, 1245, 1246, 1247, 1248, 1279,
  1280, 1281, 1282, 1283, 1284, 1285, 1286, 1287, 1288, 1289, 1290, 1291, 1292, 1293, 1294, 1295, 1296, 1298, 1299, 1300, 1301,
  1302, 1303, 1304, 1305, 1306, 1307, 1308, 1309, 1310, 1311, 1312, 1313, 1314, 1315, 1316, 1317, 1318, 1319, 1322, 1323, 1327,
  1338, 1349, 1350, 1351, 1352, 1353, 1354, 1355, 1356, 1357, 1358, 1359, 1360, 1361, 1362, 1363, 1364, 1365, 1390, 1391, 1397,
  1393, 1394, 1392, 1395, 1396, 1399, 1400, 1401, 1402, 1403, 1404, 1405, 1406, 1407, 1408, 1409, 1398, 1410, 1416, 1435, 1438,
  1464, 1468, 1474, 1482, 1509, 1513, 1370, 1371, -266, -269,
]

/** Numbers of the levels whose hint is a picture. */
const pictureHints = new Set([
  -94, -93, -83, -82, -49, -48, -47, -41, -40, -39, -37, -36, -35, -34, -33, -32, -31, -10, -5, -4, 114, 228, 272, 397, 399, 402,
  665, 714, 765, 766, 770, 773, 774, 776, 781, 782, 790, 791, 792, 793, 794, 795, 796, 797, 798, 802, 806, 807, 808, 809, 810,
  811, 1091, 1352, 1370, 1371, 1399, 1400, 1401, 1402, 1403, 1404, 1408, 1410, 1416, 1435, 1438, 1474, 1482,
])

export const levels = table<LevelCfg>(
  'LevelConfig',
  numbers.map(number => new LevelCfg(number, pictureHints.has(number) ? 2 : 1)),
)

const byNumber = new Map<number | undefined, LevelCfg>(levels.filter({}).map(row => [row.BaseID, row]))

export const levelRow = (number: number | undefined) => byNumber.get(number)
/** Of a chapter. */
export const levelNumbers = ({ Levels }: { Levels: readonly LevelPlace[] }) => Levels.map(id => levels.get(id)!.BaseID)

export function levelPlace(number: number) {
  const id = levelRow(number)?.id
  if (!id) throw new Error(`A chapter asks for level ${number}, which is not in the list of tables/levels.ts`)
  return id
}
