// The managers and panels that live as long as the game, in a scene without a loading screen. The scenes of fights are empty.
#pragma once

#include "core/data/GameDataManager.h"
#include "engine/Engine.h"
#include "engine/device/DeviceQuestion.h"
#include "engine/scene/Scene.h"
#include "engine/storage/Preferences.h"
#include "engine/ui/Button.h"
#include "tests/support/ContentFolder.h"
#include "tests/support/DataFolder.h"
#include "tests/support/Disk.h"
#include "tests/support/PanelTest.h"
#include "tests/support/TestDevice.h"
#include "ui/flow/DataController.h"
#include "ui/flow/doors/TestUIInterface.h"
#include "ui/flow/doors/WQUIInterface.h"
#include "ui/levelmode/levels/ModelLevelManager.h"
#include "ui/shop/pay/PaymentQuestion.h"

// A game whose answers a test sets.
struct FakeGame : TestUIInterface {
  float getLoadAssetPercent() override { return loaded; }
  void Resurrection() override { ++revivals; }
  void HidePlayer() override {}
  void PreviewScenes_Show(bool) override {}
  bool IsGameRunState() override { return isRunning; }
  void SaveGameStateAndPause() override { isRunning = false; }
  void ReverseGameState() override { isRunning = true; }

  float loaded = 0;
  int revivals = 0;
  bool isRunning = true;
};

class FlowTest : public PanelTest {
 protected:
  FlowTest() {
    for (const char* scene : {"Run", "PK"}) content.write(fmt::format("Scenes/{}.xml", scene), "<scene/>");
    startGame();
  }

  void startGame() {
    Preferences::open();
    TestDevice::install();
    Object& managers = Object::create("Game");
    managers.keepAcrossScenes();
    managers.add<ItemManager>();
    managers.add<ModelLevelManager>();
    managers.add<WQUIInterface>();
    Resources::load<Template>("Managers/Services")->copy();
    Resources::load<Template>("Managers/Map")->copy();
    Resources::load<Template>("Managers/Draws")->copy();
    managers.add<DataController>();
    facade().SetUIInterface(game);
    step(5);
  }

  // The game ends in the middle of something, and the player starts it again.
  void startAgain(const Disk& disk, Disk::After end) {
    auto files = disk.left(end);
    Engine::clear();
    disk.put(files);
    Resources::load<Template>("UI/UIRoot")->copy();
    step();
    startGame();
  }

  static WQUIInterface& facade() { return *WQUIInterface::instance; }
  static int count(int item) { return ItemManager::instance->GetItem(item)->Count(); }
  // The player's answer to the question before a payment.
  static void agreeToPay(bool isAgreed = true) {
    ASSERT_TRUE(widget(PaymentQuestion::Name));
    isAgreed ? PaymentQuestion::instance->OnClickOK() : PaymentQuestion::instance->OnClose();
    step(2);
  }
  // On the phone's own question: "支付" pays, "取消" does not.
  static void choose(const std::string& choice) {
    DeviceQuestion::top()->find("Panel/Plate/Choices/" + choice)->get<Button>()->click();
    step(2);
  }
  // Both, as far as there is anything to answer.
  static void payBy(const std::string& choice) {
    step(2);
    if (widget(PaymentQuestion::Name)) agreeToPay();
    if (DeviceQuestion::top()) choose(choice);
  }
  static void enter(const std::string& scene) {
    auto entered = Scene::load(scene);
    while (!entered->isDone) step();
  }

  ContentFolder content;
  DataFolder player;
  TestDevice phone;
  std::shared_ptr<FakeGame> game = std::make_shared<FakeGame>();
};
