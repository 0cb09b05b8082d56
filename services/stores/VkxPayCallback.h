// Hears from the billing of an app store how a payment went.
#pragma once

#include "engine/base/Callback.h"
#include "engine/scene/Component.h"

class VkxPayCallback final : public Component {
 public:
  static const Class description;

  Callback<std::string> OnSuccessEvt;            // with the goods' id
  Callback<std::string, std::string> OnFailEvt;  // and with a message

  void OnSuccess(std::string goodsId);
  void OnFail(std::string text);
};
