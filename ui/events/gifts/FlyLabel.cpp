// Shows what a player may have said, by chance.
#include "engine/base/Random.h"
#include "engine/scene/Class.h"
#include "engine/ui/Text.h"

namespace {

// playFly draws from the whole array by its size, so a line can be added or removed here without
// other changes.
constexpr const char* kComments[] = {
    "我靠！真的有话费……",         "不错，今天没白跑~~",          "还特么真有话费。",
    "只有五次复活机会，不够啊！", "继续后一下接了好几个……",      "这个版本不错嘛！",
    "麻蛋，次数用完了，5555",     "拿到话费卡一张，耶……",        "给力！！",
    "不断复活就可以了！",         "复活很便宜，能拿100话费呢！", "duang！！……",
    "节目不好看，游戏好玩！！",   "复活次数可以买吗？？？",
};

}  // namespace

class FlyLabel final : public Component {
 public:
  static const Class description;

  Ref<Text> m_label;

  // The upper bound is never drawn itself, so the index stays within the array. Each call draws
  // anew, and the same comment can come twice running.
  void playFly() { m_label->setText(kComments[Random::range(0, int(std::size(kComments)))]); }

  void onFirstFrame() override { playFly(); }
};
const Class FlyLabel::description =
    Class::of<FlyLabel>("FlyLabel")
        .field("m_label", &FlyLabel::m_label)
        .operation("playFly", &FlyLabel::playFly);
