/*
 * Ties a label to an item and checks that it follows the count in ItemManager, which the fixture
 * creates first.
 */
#include "ui/shell/widgets/ItemListener.h"

#include "core/items/ItemManager.h"
#include "engine/base/Numbers.h"
#include "tests/support/PanelTest.h"

namespace {

struct ItemListenerTest : PanelTest {
  Ref<Text> label = Object::create("label").add<Text>();
  ItemListenerTest() { Object::create("items").add<ItemManager>(); }
};

TEST_F(ItemListenerTest, FollowsTheCountOfItsItem) {
  GameHelper::addItemListener(ItemID::Coin, label);
  int before = ItemManager::instance->GetItem(ItemID::Coin)->Count();
  EXPECT_EQ(label->text(), toText(before));
  // Diamonds must not show up in a label for coins.
  ItemManager::instance->AddItem(ItemID::Diamond, 3);
  ItemManager::instance->AddItem(ItemID::Coin, 5);
  EXPECT_EQ(label->text(), toText(before + 5));
  label->object().setActive(false);
  // The label misses this change while inactive and has to catch up on activation, without a
  // further one.
  ItemManager::instance->AddItem(ItemID::Coin, 5);
  label->object().setActive(true);
  EXPECT_EQ(label->text(), toText(before + 10));
}

}  // namespace
