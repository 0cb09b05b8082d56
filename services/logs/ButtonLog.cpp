/*
 * Turns page and button ids into their names and hands them to `LogSender::SendPageLog`, whose
 * first argument tells a page change (true) from a button press (false).
 */
#include "services/logs/ButtonLog.h"

#include "engine/base/EnumNames.h"
#include "services/logs/LogSender.h"

const Names& names(PageID) {
  static const Names table = namesOf<PageID, 0, int(PageID::PK赛主界面)>();
  return table;
}

const Names& names(ButtonID) {
  // Built once, on the first call. The table covers -1 up to the id named here, so an id added
  // after it needs a new upper bound.
  static const Names table = namesOf<ButtonID, -1, int(ButtonID::武器界面_超级进化按钮)>();
  return table;
}

void Sdk::DebugLog::SendButtonLog(PageID pageId, ButtonID btnId, const std::string& param) {
  LogSender::SendPageLog(false, nameOf(pageId), nameOf(btnId), param);
}

void Sdk::DebugLog::SendPageLog(PageID oldPageId, PageID newPageId, const std::string& param) {
  LogSender::SendPageLog(true, nameOf(oldPageId), nameOf(newPageId), param);
}
