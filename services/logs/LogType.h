// The kinds of records in the game's statistics.
#pragma once

enum class LogType {
  死亡日志 = 1,  // a run begins or ends
  消费日志 = 2,  // coins or diamonds are spent
  计费日志 = 3,  // real money is paid
  产出日志 = 5,  // items are handed out
  临时日志 = 6,
  点击日志 = 7,
  页面跳转日志 = 8,  // a page is opened or a button pressed
  界面展示日志 = 10,
};
