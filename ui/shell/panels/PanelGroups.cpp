/*
 * Keeps named groups of panels, and one list of panels common to all groups. addPoor and
 * addPoorDontClear fill them; initPoor then makes one group current, releases the panels of the
 * others, and prepares its own and the common ones through UIManager. The group "PanelMusic" is
 * also looked up to decide which panels open with a sound.
 */
#include "ui/shell/panels/PanelGroups.h"

#include "core/log/OstrunLog.h"
#include "ui/shell/panels/GameHelperInterface.h"
#include "ui/shell/panels/UIManager.h"

namespace {

struct Group {
  std::string name;
  std::vector<std::string> panels;
};

Global<std::vector<Group>> s_dictPoorPanel;  // in the order in which they were added
Global<std::string> m_stringPoorState;
Global<std::vector<std::string>> s_listPoorDC;

constexpr const char* kWithSound = "PanelMusic";
constexpr float kAside = 99999;

Group* groupOf(const std::string& name) {
  auto group = std::ranges::find(*s_dictPoorPanel, name, &Group::name);
  // The pointer leads into the vector, so it holds only until a group is added.
  return group == s_dictPoorPanel->end() ? nullptr : &*group;
}

void append(std::vector<std::string>& names, const std::vector<std::string>& more) {
  names.insert(names.end(), more.begin(), more.end());
}

void prepare(const std::vector<std::string>& panels) {
  for (const std::string& panel : panels) UIManager::instance->PrefarePanel(panel);
}

void release(const std::vector<std::string>& panels) {
  for (const std::string& panel : panels)
    if (UIManager::instance->GetPanel(panel)) UIManager::instance->HidePanel(panel, true);
}

}  // namespace

void GameHelper::addPoor(const std::string& key, const std::vector<std::string>& tempList) {
  if (!groupOf(key)) s_dictPoorPanel->push_back({key, {}});
  // Looked up again, because push_back may have moved the groups. Names are appended as they come,
  // so a repeated one is kept twice.
  append(groupOf(key)->panels, tempList);
}

void GameHelper::addPoorDontClear(const std::vector<std::string>& tempList) {
  append(*s_listPoorDC, tempList);
}

std::vector<std::string> GameHelper::panelsOf(const std::string& key) {
  // Starts from a copy of the common list, which is also the whole answer for an unknown key.
  std::vector<std::string> panels = *s_listPoorDC;
  if (Group* group = groupOf(key)) append(panels, group->panels);
  return panels;
}

void GameHelper::initPoor(const std::string& key, bool isGC) {
  *m_stringPoorState = key;
  auto groups = *s_dictPoorPanel;  // a panel may add to them
  // If no group has this key, all groups are released and only the common panels are prepared.
  for (const Group& group : groups) group.name == key ? prepare(group.panels) : release(group.panels);
  // Walks a copy for the same reason as above: an append during the walk could invalidate it.
  prepare(std::vector(*s_listPoorDC));
  if (isGC) Resources::releaseUnused();
}

bool GameHelper::isPoorState(const std::string& key) {
  return key == *m_stringPoorState;
}

void GameHelper::movePanel(const std::string& name) {
  if (Ref<Object> panel = UIManager::instance->GetPanel(name)) panel->setLocalScale(Vec3(0));
  UIManager::instance->MovePanel(name, kAside);
}

void GameHelper::PlayPanelMusic(const std::string& name) {
  Group* group = groupOf(kWithSound);
  if (!group || std::ranges::find(group->panels, name) == group->panels.end()) return;
  OstrunLog::Log("PanelMusic");
  // Until the interface is installed the pointer is empty, and the sound is left out.
  if (*GameHelperUIController::GameHelperUI) (*GameHelperUIController::GameHelperUI)->playPanelMusic();
}

bool GameHelper::isOnEnable(const Component& component) {
  // movePanel sets the scale to 0 without switching the panel off, so running alone does not tell
  // that it is in sight.
  return component.isRunning() && component.object().localScale() != Vec3(0);
}
