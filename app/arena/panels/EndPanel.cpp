/*
 * Writes the result of a round, keeps the highest count in a saved value and opens the panel.
 */
#include "app/arena/panels/EndPanel.h"

#include "core/saved/Saved.h"
#include "engine/scene/Class.h"

const Class EndPanel::description =
    Class::of<EndPanel, PopUp>("EndPanel")
        .field("score", &EndPanel::score)
        .field("record", &EndPanel::record);

namespace {

Saved<int> best{"ArenaRecord", Store::Plain};

}  // namespace

void EndPanel::show(int beaten) {
  // Read before best is overwritten; equalling the old record does not count as a new one.
  int before = best;
  score->setText(fmt::format("击退小鬼 [ffd75e]{}[-] 个", beaten));
  record->setText(beaten > before ? "新纪录！" : fmt::format("最高纪录 {} 个", before));
  best = std::max(before, beaten);
  open();
}
