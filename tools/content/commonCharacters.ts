/** Characters of names that the list of common ones lacks. */
const ofNames =
  '丞丫亓仝仟仡仵伲伶佟佶佺侃侑俪俞倩偲傅傣僖僮儋兀兖冼刘劭劼勖匡卞卢卿厉叶吕吕呙咏咪咫哲唐喆喻嘉噜嘟' +
  '囡圳垚垣垲埔埕堃堇塬壹夔奂奕妃妍妗妤妮姗姚姜姝姣娅娉娓娜娴娆婉婕婧婷媛媞嫒嫣嬅嬛孜孚孟宓宥宸寰尹岑岚岱峥峻崴' +
  '崧嵇嵘嵩巍庾廖弈弋弘彤彧彪彭彰怡恺悦悠惠惟慧憬懿戚戴扈括晏昊昕昱昶晁晖晗晞晟晔晙暄暐暨曦曹曾有朴杉杭枫柒柠柯栩桐' +
  '桢梓梵梧梣楠楷榆榕槿樊樱樾橙檀欣欧歆殷毅毓沁沅沐沛泓泠泽洁洛洵浚浠涛涵淇淼渝湄湉湘溥滢滕漪潇潘潞澄澜澹濮瀚瀛灏炅炜' +
  '炫烁烨焓焕焱煊煜熙熠燊燕爱玘玙玟玥玮玲珂珈珉珊珏珑珞珣珩珺琀琅琇琚琛琦琨琪琬琮琰琳琴瑄瑕瑛瑜瑞瑶瑾璇璋璐璟璞璨' +
  '甄甯畅皓皖盈睿睦瞿碧祁祎祐祖祚祯祺禧禹穆窈窦竺竹笑筠筱箐箬籽絮绮绫缇缦缪翀翊翎翔翟翰翾耿聂聪胤芃芊芋芍芙芝芮芷芸' +
  '苏苑苒苓苗苡若茉茗茜茵荀荃荔荟荻莉莎莘莞莳莹菀菁菡菲萌萱葛葵蒋蒙蓁蓉蓓蔓蔚蔡蔺蕊蕙蕾薇薛藜虞裴覃詹谌谭谢贝贲' +
  '贺贾赫赵越路辰达迪迅逄逸邈邓邢邱邵邹郁郎郝郜郦郭鄂鄢鄯酆采釉钊钏钧钰铄铎铖铠铭锐锦锴锶镕镜闫闵闻阎阮陈隋隽雁雅雍雎' +
  '雨雪雯霁霄霆霏霓霖霞露靓靖韦韩韬韵颉颐颖颜颢飒馨馥骁骅骆骏骐骞高魏鲁鲍鸢鸣鸿鹃鹏鹤鹭麒麟黎黛龚龙龚';

/** What players type most: the 3755 characters of the first level of GB 2312, and those of names. */
export const commonCharacters = (): string => ofNames + charactersOf('gbk', { rows: [0xb0, 0xd7], firstCell: 0xa1 });

/** The same in traditional Chinese: the 5401 characters of the first level of Big5, and other forms of some of them. */
export const commonTraditional = (): string =>
  `${charactersOf('big5', { rows: [0xa4, 0xc6], firstCell: 0x40 })}裏噁墻尅峯扞擣攷敍舖衊衚衕袪覈譾鈎恒`;

function charactersOf(code: string, area: { rows: readonly [first: number, last: number]; firstCell: number }): string {
  const decoder = new TextDecoder(code);
  const [first, last] = area.rows;
  let characters = '';
  for (let row = first; row <= last; row++)
    for (let cell = area.firstCell; cell <= 0xfe; cell++) characters += decoder.decode(Uint8Array.of(row, cell));
  // Some places are empty, others hold signs.
  return characters.replace(/[^\u4e00-\u9fff]/g, '');
}
