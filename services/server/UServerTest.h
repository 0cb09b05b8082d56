// Lets the level editor ask the maker's servers, where a scene has this component. On a device it does nothing.
#pragma once

#include "engine/base/Callback.h"
#include "engine/base/Names.h"
#include "engine/base/Routine.h"
#include "engine/base/Singleton.h"
#include "engine/scene/Component.h"
#include "engine/storage/Http.h"

class UServerTest final : public Component {
 public:
  static const Class description;
  static Ref<UServerTest> Instance();

  enum class USDKType { 安卓, 国内IOS, 海外IOS };
  USDKType mSDKType = USDKType::安卓;
  std::vector<std::string> servers;  // the address for each type
  std::string version = "1";

  // The callback gets what the server has written; nothing when it does not answer.
  void getFromServer(const std::string& url, const Http::Form& datas, const Callback<std::string>& callback);

  UServerTest();
  void onCreated() override;

 private:
  Routine getFromServer_(std::string url, Http::Form form, Callback<std::string> callback);

  static inline Singleton<UServerTest> _instance;
};

const Names& names(UServerTest::USDKType);
