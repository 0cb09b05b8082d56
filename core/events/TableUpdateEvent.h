// A table has other rows now, and all managers have read them. An open panel that shows prices, levels or texts of a table fills
// itself again:
//
//   void WingPanel::onEnabled() { GameEventDispatcher::listen<TableUpdateEvent>(*this, &WingPanel::refresh); }
#pragma once

#include "core/events/GameEvent.h"

struct TableUpdateEvent : GameEvent {
  static constexpr const char* Tag = "TableUpdateEvent";
  explicit TableUpdateEvent(std::string table) : GameEvent(Tag), table(std::move(table)) {}
  std::string table;
};
