// Takes everything that panels give, row after row of their tables: what stands beside the button is what the player gets.
#include "tests/ui/gear/panels/NoStage.h"
#include "ui/pk/ranks/ChallengeManager.h"
#include "ui/shell/sprites/ImageUtil.h"
#include "ui/shell/widgets/RewardItemUI.h"
#include "ui/shop/pay/Catalogue.h"

namespace {

using Counts = std::map<int, int>;  // by item

// Both paths hang below the panel, so row 3 of SevenDayReward is looked up at
// SevenDayReward/Plate/Days/3. Where cells has no "{}", fmt ignores the spare argument and each
// row reads the same place.
struct Gift {
  std::string panel, button, cells;  // in which "{}" stands for the row
  int rows = 1;                      // that come one after the other
  int hours = 24;                    // after which the next one has come
};

const Gift kGifts[] = {
    {"OnlineViewUI", "Plate/transTopView/Take", "Plate/transTopView/Gifts", 5},
    {"OnlineViewUI", "Plate/objBottomView/m_buttonUnlock", "Plate/objBottomView/Gifts"},
    {"Online_Reward_Panel", "Plate/Normal/Take", "Plate/Normal/Rewards", 7, 1},
    {"Online_Reward_Panel", "Plate/Double/Take", "Plate/Double/Rewards"},
    {"SevenDayReward", "Plate/Take", "Plate/Days/{}", 7},
    {"UIActivity", "Stage/Booths/Reward", "Stage/Booths/Reward", 7},
    {"PKBoxPanel", "Plate/m_buttonOK", "Plate/Inside", 10},
    {"GiftUI", "Plate/Buy", "Plate/Content"},
    {"UIVIP", "Plate/m_buttonOne", "Plate/Daily", 3},
    {"UIPackageCompanion", "Plate/Buy", "Plate/Content"},
    {"UIPackageCent", "Plate/Buy", "Plate/Content"},
};

struct ShownRewardsTest : FlowTest {
  ShownRewardsTest() {
    facade().SetUIInterface(std::make_shared<NoStage>());
    Clock::setWallTicks(Date(2026, 5, 4, 10).ticks());
    // Ten boxes, beginning with the first, match the ten rows of PKBoxPanel in the table.
    ChallengeManager::CurrentBoxNum = 1;
    ChallengeManager::MaxBoxNum = 10;
    stepFor(0.5f);  // the server has answered
  }

  // Fighters and their gear stand there as figures, too.
  static Counts owned() {
    Counts counts;
    // An item has to be in the manager's list already for addShown to raise it; one outside the
    // Catalogue that first appears with the gift makes the final comparison fail.
    for (const auto& item : ItemManager::instance->getItems())
      if (!Catalogue::find(item->itemId)) counts[item->itemId] = item->Count();
    return counts;
  }

  // A cell is matched to an item by its picture, then its number is read from the first digit that
  // is not zero: "x10" gives 10. A label without such a digit makes substr throw.
  static void addShown(const Object& cells, Counts& counts) {
    for (const auto& cell : cells.getAllBelow<RewardItemUI>(Inactive::LeaveOut))
      for (auto& [item, count] : counts)
        if (cell->m_icon->sprite() == ImageUtil::GetSprite(ItemManager::instance->GetItem(item)->spriteName))
          count +=
              std::stoi(cell->m_labNum->text().substr(cell->m_labNum->text().find_first_of("123456789")));
  }

  static void take(const Gift& gift, int row) {
    UIManager::instance->ShowPanel(gift.panel);
    step();
    // The clock moves while the panel is open and each row goes on from where the last one ended,
    // so seven rows of one hour add up to seven hours.
    Clock::setWallTicks(Date::now().plusSeconds(gift.hours * 3600).ticks());
    stepFor(1.1f);
    Counts before = owned(), expected = before;
    addShown(*widget(gift.panel + "/" + fmt::format(fmt::runtime(gift.cells), row)), expected);
    // Without this, cells that match no item would let a button that gives nothing pass.
    EXPECT_NE(expected, before);
    widget(gift.panel + "/" + gift.button)->get<Button>()->click();
    payBy("支付");
    stepFor(0.5f);
    // Whole maps are compared, so a surplus item fails as well as a missing one.
    EXPECT_EQ(owned(), expected);
    UIManager::instance->HidePanel(gift.panel);
    step();
  }
};

TEST_F(ShownRewardsTest, AreWhatThePlayerGets) {
  for (const Gift& gift : kGifts)
    for (int row = 1; row <= gift.rows; ++row) {
      SCOPED_TRACE(fmt::format("{} {}, row {}", gift.panel, gift.button, row));
      take(gift, row);
    }
}

}  // namespace
