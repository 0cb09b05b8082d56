// Shows the number of the game in the state's register, if it has one. A tap opens the register.
#include "core/log/Log.h"
#include "engine/scene/Class.h"
#include "engine/ui/Text.h"
#include "services/publisher/WCommonAPI.h"

class ICP_Component final : public Component {
 public:
  static const Class description;

  Ref<Text> icpLabel;

  void onFirstFrame() override {
    std::string number = WCommonAPI::GetGameLicense();
    Log::d("icpNumber: " + number);
    icpLabel->setText(number);
    object().setActive(!number.empty());
  }

  void OnClickICP() {
    Log::d("点击备案号");
    WCommonAPI::OpenBeianWebPage({*this, [] { Log::d("页面关闭"); }});
  }
};
const Class ICP_Component::description =
    Class::of<ICP_Component>("ICP_Component")
        .field("icpLabel", &ICP_Component::icpLabel)
        .operation("OnClickICP", &ICP_Component::OnClickICP);
