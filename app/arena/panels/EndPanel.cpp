#include "app/arena/panels/EndPanel.h"

#include "engine/scene/Class.h"
#include "engine/storage/Preferences.h"

const Class EndPanel::description =
    Class::of<EndPanel, PopUp>("EndPanel")
        .field("score", &EndPanel::score)
        .field("record", &EndPanel::record);

namespace {

constexpr const char* kRecordKey = "ArenaRecord";

}  // namespace

void EndPanel::show(int beaten) {
  int before = Preferences::getInt(kRecordKey);
  score->setText(fmt::format("击退小鬼 [ffd75e]{}[-] 个", beaten));
  record->setText(beaten > before ? "新纪录！" : fmt::format("最高纪录 {} 个", before));
  Preferences::setInt(kRecordKey, std::max(before, beaten));
  open();
}
