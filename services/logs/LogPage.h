// Marks of the pages whose visits the maker counts. Panels name theirs when they send a log, and read none of these.
#pragma once

#include <string>

#include "engine/base/Singleton.h"
#include "engine/scene/Component.h"

class LogPage final : public Component {
 public:
  static const Class description;
  int pageId = 0;
  std::string CN_Name;
};

class LogPageManager final : public Component {
 public:
  static const Class description;
  static LogPageManager& Instance();  // makes it when there is none

  int TopPageId() const { return curTopPage; }
  int curTopPage = -1;

  void onCreated() override;

 private:
  static inline Singleton<LogPageManager> instance;
};
