// From where the focus of a panel begins, the arrows lead to everything that the remote control can press there.
#include "engine/ui/Toggle.h"
#include "tests/support/PanelNames.h"
#include "tests/ui/gear/panels/NoStage.h"
#include "ui/shell/remote/IptvManager.h"

namespace {

struct RemoteReachTest : FlowTest {
  RemoteReachTest() { facade().SetUIInterface(std::make_shared<NoStage>()); }

  static std::set<std::string> panels() {
    std::set<std::string> names = panelNames();
    names.erase("UIUniversalView");  // its buttons come with its question
    return names;
  }

  // Walks over the buttons like a graph: every button that an arrow newly reaches goes into ways
  // and is tried later with all four arrows. An id enters ways just once, when insert() reports it
  // as new, so the walk ends even where the arrows lead in circles.
  static std::set<int> reachable(const IptvPanel& panel) {
    IptvManager& remote = *IptvManager::Instance;
    std::set<int> found{remote.curButtonID()};
    std::vector<int> ways{remote.curButtonID()};
    while (!ways.empty()) {
      int from = ways.back();
      ways.pop_back();
      for (int arrow : {kKeyLeft, kKeyRight, kKeyUp, kKeyDown}) {
        // The press before may have moved the focus, so it is put back before the next arrow is
        // tried.
        remote.focus(panel, from);
        press(arrow);
        if (found.insert(remote.curButtonID()).second) ways.push_back(remote.curButtonID());
      }
    }
    return found;
  }
};

TEST_F(RemoteReachTest, TheArrowsLeadToEveryButton) {
  int visited = 0;
  for (const std::string& name : panels()) {
    SCOPED_TRACE(name);
    UIManager::instance->ShowPanel(name);
    stepFor(0.8f);
    Ref<IptvPanel> panel = IptvManager::Instance->CurrentPanel();
    // Panels without an IptvPanel or without a focused button are passed over. The count of
    // visited ones at the end keeps the test from succeeding because nearly everything was passed
    // over.
    if (panel && IptvManager::Instance->focused()) {
      ++visited;
      std::set<int> found = reachable(*panel);
      // The ids found are compared with positions in buttonList, and a button that is not enabled
      // need not be reached.
      for (int i = 0; i < int(panel->buttonList.size()); ++i)
        EXPECT_TRUE(!panel->CheckButtonEnable(i) || found.contains(i))
            << panel->buttonList[i]->object().name();
    }
    UIManager::instance->HidePanels();
    step(2);
  }
  EXPECT_GT(visited, 80);
}

TEST_F(RemoteReachTest, TheListsHaveEveryButton) {
  // The first three use the keys themselves, and the last one is for fingers only.
  std::set<std::string> names = panels();
  for (const char* other : {"GameRunPanel", "PKGameRunPanel", "UISpeak", "UIGamePropBuy"}) names.erase(other);
  for (const std::string& name : names) {
    SCOPED_TRACE(name);
    UIManager::instance->ShowPanel(name);
    stepFor(0.8f);
    Ref<Object> panel = UIManager::instance->GetPanel(name);
    std::vector<Ref<Control>> listed;
    // A panel may have several IptvPanel parts, so their lists are joined before the search.
    for (const Ref<IptvPanel>& part : panel->getAllBelow<IptvPanel>())
      listed.insert(listed.end(), part->buttonList.begin(), part->buttonList.end());
    for (const Ref<Control>& button : panel->getAllBelow<Control>(Inactive::LeaveOut)) {
      bool isButton = button->object().get<Button>() || button->object().get<Toggle>();
      // A button that lies within a listed control counts as listed too; empty entries are
      // skipped.
      auto carries = [&](const Ref<Control>& one) { return one && button->object().isBelow(one->object()); };
      EXPECT_TRUE(!isButton || std::ranges::any_of(listed, carries)) << button->path();
    }
    UIManager::instance->HidePanels();
    step(2);
  }
}

}  // namespace
