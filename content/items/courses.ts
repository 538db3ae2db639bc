import { AttrType } from '#protocol/enums/AttrType';

/** A class of the cram school. */
export interface Course {
  attribute: AttrType;
  name: string;
  content: string;
  teacher: string;
}

const { Morality, Wisdom, Physical, Taste, Labour } = AttrType;

/** Ten for each attribute; two of them are offered on a day. */
export const courses: readonly Course[] = [
  course(Morality, '谢谢课', '今天要说满二十个谢谢，说给谁都算。', '和老师'),
  course(Morality, '排队课', '学会等，也学会不踩前面的鞋跟。', '和老师'),
  course(Morality, '讲故事课', '一人讲一句，最后谁也不知道狼去哪了。', '温老师'),
  course(Morality, '辩论课', '先替对方说三句好话，再开始反对。', '温老师'),
  course(Morality, '电话礼仪课', '您好，请问，再见。中间可以讲重点。', '和老师'),
  course(Morality, '环保课', '数一数书包里有几样东西能再用一次。', '林老师'),
  course(Morality, '公益课', '给走丢的小猫写寻猫启事，字要大。', '林老师'),
  course(Morality, '倾听课', '同桌说话，你数到十再开口。', '温老师'),
  course(Morality, '道歉课', '对不起后面，不能接“但是”。', '和老师'),
  course(Morality, '班会课', '选出本周最会帮忙的人，奖品是掌声。', '林老师'),
  course(Wisdom, '口算课', '二十题，一分钟，错了不敲桌子。', '方老师'),
  course(Wisdom, '拼音课', '舌头要翘起来，翘到看见鼻子。', '方老师'),
  course(Wisdom, '实验课', '鸡蛋会浮起来，前提是你放够了盐。', '石老师'),
  course(Wisdom, '围棋课', '下得慢不要紧，悔棋要先举手。', '石老师'),
  course(Wisdom, '天文课', '画出今晚的月亮，画错了它也不生气。', '石老师'),
  course(Wisdom, '地图课', '从教室走到小卖部，用三句话说清楚。', '方老师'),
  course(Wisdom, '编程课', '让小乌龟画一个正方形，它很听话。', '程老师'),
  course(Wisdom, '英语课', '学会点一碗面，再学会说不要香菜。', '程老师'),
  course(Wisdom, '逻辑课', '三顶帽子，两个颜色，一个人在笑。', '石老师'),
  course(Wisdom, '历史课', '一百年前的小学生，也不想交作业。', '方老师'),
  course(Physical, '跳绳课', '绳子过脚就算一个，过头不算。', '高教练'),
  course(Physical, '足球课', '今天只练一件事：传给别人。', '高教练'),
  course(Physical, '游泳课', '先学憋气，再学不喝水。', '江教练'),
  course(Physical, '体操课', '前滚翻，滚完要记得站起来笑。', '江教练'),
  course(Physical, '乒乓课', '球在桌上的时间，要比在地上的长。', '高教练'),
  course(Physical, '武术课', '马步蹲一分钟，表情不算分。', '马教练'),
  course(Physical, '攀爬课', '手脚有三个点抓稳，再动第四个。', '马教练'),
  course(Physical, '轮滑课', '会停，才算会滑。', '江教练'),
  course(Physical, '平衡课', '头上顶一本书，最好是薄的。', '江教练'),
  course(Physical, '拉伸课', '手指够到脚尖，差一点也算够到。', '马教练'),
  course(Taste, '水彩课', '水多一点，颜色会自己散步。', '白老师'),
  course(Taste, '合唱课', '听见旁边的人，比听见自己重要。', '鹿老师'),
  course(Taste, '陶艺课', '捏歪了的杯子，喝水一样甜。', '白老师'),
  course(Taste, '舞蹈课', '左脚先走，右脚别着急。', '鹿老师'),
  course(Taste, '书法课', '写“一”字，写满一张，没有两个一样。', '墨老师'),
  course(Taste, '剪纸课', '对折，再对折，剪完先别看。', '白老师'),
  course(Taste, '摄影课', '蹲下来拍，小狗就变成了主角。', '白老师'),
  course(Taste, '小提琴课', '先学会拿好它，再学会打扰邻居。', '鹿老师'),
  course(Taste, '戏剧课', '演一棵树，要演出风来。', '鹿老师'),
  course(Taste, '作曲课', '把下雨的声音，记成五个音。', '墨老师'),
  course(Labour, '叠衣服课', '袖子先抱住自己，再弯腰。', '田老师'),
  course(Labour, '烘焙课', '面粉过筛，头发不用过。', '田老师'),
  course(Labour, '种植课', '种子盖一层薄土，像盖被子。', '田老师'),
  course(Labour, '木工课', '量两次，锯一次。', '鲁师傅'),
  course(Labour, '缝纫课', '针往上走，线跟着来，别缝到桌布。', '田老师'),
  course(Labour, '修理课', '拆开之前，先拍一张照片。', '鲁师傅'),
  course(Labour, '收纳课', '每样东西都有家，先问它住哪儿。', '田老师'),
  course(Labour, '做饭课', '番茄炒蛋，先炒蛋还是先炒番茄？', '鲁师傅'),
  course(Labour, '编织课', '漏了一针，就说那是花纹。', '田老师'),
  course(Labour, '洗车课', '从车顶往下洗，别从裤腿往上湿。', '鲁师傅'),
];

function course(attribute: AttrType, name: string, content: string, teacher: string): Course {
  return { attribute, name, content, teacher };
}
