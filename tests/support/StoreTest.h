// The base of tests for what stands on the item store: a player's folder, tables of the test's own, and the items in them.
#pragma once

#include "core/items/ItemManager.h"
#include "engine/storage/Preferences.h"
#include "tests/support/ContentFolder.h"
#include "tests/support/DataFolder.h"
#include "tests/support/EngineTest.h"

class StoreTest : public EngineTest {
 protected:
  explicit StoreTest(std::initializer_list<int> items) {
    Preferences::open();
    std::string rows;
    for (int id : items) rows += fmt::format("<Item itemId=\"{0}\" name=\"item {0}\"/>", id);
    content.write("data/items.xml", "<ArrayOfItem>" + rows + "</ArrayOfItem>");
    Object::create("items").add<ItemManager>();
  }

  static int count(int id) { return ItemManager::instance->GetItem(id)->Count(); }
  static void give(int id, int count) { ItemManager::instance->AddItem(id, count); }

  DataFolder player;
  ContentFolder content;
};
