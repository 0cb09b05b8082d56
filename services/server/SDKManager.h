// Knows for which shop or platform this build was made.
#pragma once

#include <memory>

#include "engine/base/Names.h"
#include "engine/base/Singleton.h"
#include "engine/scene/Component.h"
#include "services/server/SDKInstance.h"

enum class SDKType { None, Qihoo, Baidu, QQ, PPS, AnZhi, Momo, LeTV, Lenvov, MI };
const Names& names(SDKType);

class SDKManager : public Component {
 public:
  static const Class description;
  static inline Singleton<SDKManager> instance;

  void Initialize();

  std::shared_ptr<SDKInstance> sdkInstance = std::make_shared<SDKInstance>();
  SDKType type = SDKType::None;    // whose services are built in; nothing asks
  std::string scriptDefineSymbol;  // the name of the build; some tables have a variant for it

  void onCreated() override;
};
