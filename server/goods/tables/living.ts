/** Columns: see `goodsTable`. */
export const living = {
  M1009: `
  logistics | original      | 云朵双人沙发 科技布          | 坐下去，就不想回消息了           | 2399  | 14    | 颜色:海蓝,米白,墨绿 | couch-and-lamp potted-plant | 大件按重  | 沙发     |
  logistics | rebate 30     | 白蜡木餐椅 两把              | 榫卯的，没有一颗钉子             | 598   | 36    |                     | chair fork-and-knife-with-plate | 大件按重 | 桌椅  |
  logistics | original      | 实木双人床 1.8米             | 翻身没有声音                     | 3280  | 8     | 尺寸:1.5米,1.8米+400 | bed teddy-bear            | 大件按重   | 床       |
  logistics | original      | 琴叶榕 带盆                  | 客厅里少的就是这一棵             | 168   | 25    | 高度:80cm,120cm+90  | potted-plant seedling  |            | 绿植     |
  logistics | original      | 复古落地灯                   | 关掉大灯，打开它                 | 329   | 22    |                     | light-bulb couch-and-lamp  | 大件按重   | 灯具     |
  logistics | original -15  | 搪瓷汤锅 22cm                | 从灶台直接端上桌                 | 219   | 48    | 颜色:奶油白,番茄红  | pot-of-food carrot         |            | 厨房     |
  logistics | original      | 手工柳编篮 三只套            | 装水果，装玩具，装心事           | 99    | 60    |                     | basket tangerine           |            | 收纳     |
  deposit   | original      | 全屋定制 设计定金            | 量房、出图，不满意退九成         | 500   | 100   |                     | house straight-ruler       |            | 定制     |
  service   | original      | 旧家具翻新 上门估价          | 舍不得扔的，交给我们             | 99    | 20    |                     | hammer-and-wrench chair    |            | 定制     |`,

  M1010: `
  logistics | original -50  | 声野 One 头戴降噪耳机        | 戴上它，地铁就安静了             | 899   | 58    | 颜色:星空灰,月光银  | headphone musical-notes    | 全国包邮   | 耳机     |
  logistics | rebate 25     | 桌面蓝牙音箱 胡桃木          | 像一台会唱歌的小家具             | 599   | 33    |                     | radio musical-notes        | 全国包邮   | 音箱     |
  logistics | original      | 机械键盘 87键 静音轴         | 同事听不见你在加班               | 329   | 76    | 轴体:静音红,茶轴    | keyboard hot-beverage      | 全国包邮   | 外设     |
  logistics | original      | 轻薄笔记本 14寸 16G          | 一公斤，一整天                   | 4999  | 15    | 硬盘:512G,1T+500    | laptop computer-mouse      | 全国包邮   | 电脑     |
  logistics | original      | 无线鼠标 人体工学            | 手腕终于松了一口气               | 129   | 140   |                     | computer-mouse keyboard    | 全国包邮   | 外设     |
  logistics | original      | 直播麦克风套装               | 开播第一天，声音就赢了           | 459   | 27    |                     | studio-microphone headphone | 全国包邮  | 音箱     |
  logistics | original      | 拍立得相机 送10张相纸        | 洗出来的，才叫照片               | 569   | 31    | 颜色:奶白,薄荷      | camera-with-flash framed-picture | 全国包邮 | 影像 |
  logistics | inreward 30+50 | 声野 Pro 监听耳机           | 录音棚里用的那一副               | 1599  | 20    |                     | headphone control-knobs    | 全国包邮   | 耳机     |
  logistics | original      | 智能手表 血氧监测            | 抬手，就知道昨晚睡得怎么样       | 799   | 44    | 表带:海蓝,曜黑      | watch beating-heart        | 全国包邮   | 穿戴     |
  virtual   | original      | 音乐会员 年卡                | 兑换码即时到账                   | 128   | 999   |                     | optical-disk musical-notes       |            | 会员     |`,

  M1018: `
  logistics | original      | 安抚小熊 可机洗              | 陪睡，陪哭，陪长大               | 89    | 120   |                     | teddy-bear balloon         |            | 玩具     |
  logistics | rebate 5      | 防胀气奶瓶 240ml             | 半夜那一瓶，要顺                 | 98    | 86    | 容量:160ml,240ml+10 | baby-bottle glass-of-milk  |            | 喂养     |
  logistics | original      | 婴儿纯棉袜 五双              | 软得像没穿                       | 39    | 260   | 尺码:0-6月,6-12月   | socks baby-light           |            | 服饰     |
  logistics | original      | 木质积木 100粒               | 搭一座城，再推倒它               | 138   | 70    |                     | puzzle-piece toolbox       |            | 玩具     |
  logistics | original      | 儿童绘本 全20册              | 睡前故事，够讲一个月             | 168   | 55    |                     | open-book crayon           |            | 绘本     |
  logistics | original      | 滑板车 三轮闪光              | 公园里最亮的那一辆               | 239   | 38    | 颜色:蓝,粉          | kick-scooter balloon       |            | 玩具     |
  logistics | original -6   | 婴儿润肤乳 200ml             | 宝宝用，妈妈也偷偷用             | 79    | 98    |                     | lotion-bottle baby-light   |            | 洗护     |
  service   | original      | 亲子烘焙课 周六下午          | 面粉会沾到鼻子上                 | 168   | 12    |                     | cookie cupcake             |            | 课程     |`,
}
