/*
 * Checks where the stage puts the figures it is given, and that it lies below the other panels.
 * The tests hand items to the one shared stage by id, with 0 for nobody, and read the positions
 * back from its objects.
 */
#include "ui/figures/UIModelShow.h"

#include "core/items/ItemManager.h"
#include "tests/ui/flow/FlowTest.h"

namespace {

struct UIModelShowTest : FlowTest {
  UIModelShowTest() { UIModelShow::Show(); }
  static void show(int item, int pet = 0) {
    auto found = [](int id) { return id ? ItemManager::instance->GetItem(id) : nullptr; };
    stage().init(found(item), found(pet), false);
  }
  static UIModelShow& stage() { return *UIModelShow::instance; }
  static Vec3 role() { return stage().m_model0->object().localPosition(); }
  static constexpr int kRole = 100, kPet = 31, kWeapon = 850;
};

TEST_F(UIModelShowTest, WhatStandsThereHasItsPlace) {
  // An offset other than zero shows whether the role who comes next inherits it.
  stage().m_offsetEquipment = {7, 0, 0};
  show(kWeapon);
  EXPECT_EQ(role(), Vec3(7, 0, 0));
  show(kRole);
  EXPECT_EQ(role(), Vec3(0)) << "and not that of the weapon before him";
  show(kRole, kPet);
  EXPECT_EQ(role(), stage().m_offset0);
  EXPECT_EQ(stage().m_model1->object().localPosition(), stage().m_offset1);
}

TEST_F(UIModelShowTest, ItStandsBehindAllPanels) {
  UIManager::instance->ShowPanel("UIMain");
  UIModelShow::Show();
  EXPECT_EQ(UIManager::instance->GetTopPanel(), UIManager::instance->GetPanel("UIMain"));
}

}  // namespace
