// Panels that stand below one object: all that were made so far, by name, and those that are shown, one over the other.
#pragma once

#include <map>

#include "engine/scene/Template.h"

class PanelStack : public Component {
 public:
  static const Class description;
  using Panels = std::vector<Ref<Object>>;

  Ref<Object> GetPanel(const std::string& panelName) const;  // shown, hidden or prepared
  Ref<Object> GetTopPanel(int topIndex = 0) const;           // 0 is the top, 1 the one below it
  std::string nameOf(const Object& panel) const;             // by which it was shown
  bool hasPanel(const std::string& panelName) const { return find(panelName) || hasTemplate(panelName); }
  void sendToBack(const std::string& panelName);  // of all that are shown
  void CallPanelFunction(const std::string& panelName, const std::string& function, const Argument& param);

  Ref<Object> UIRoot;         // the object
  Ref<Object> AlertTipPanel;  // the same for tips
  Asset<Template> AlertTip;

  void onCreated() override;  // it lives as long as the game, and its panels with it

 protected:
  static bool hasTemplate(const std::string& panelName);  // "UI/" + name
  Ref<Object> make(const std::string& panelName);         // switched off; none without a template
  Ref<Object> find(const std::string& panelName) const;   // also one that a scene has placed there
  void leaveStack(const Ref<Object>& panel) { std::erase(showUIList, panel); }

  std::map<std::string, Ref<Object>> PanelsPool;
  Panels showUIList;  // the last one is the top
};
