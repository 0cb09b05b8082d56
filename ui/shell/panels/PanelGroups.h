// Panels by groups: only those of the current group, such as "UI" in the menu and "GAME" in a run, are kept in memory, ready
// to be shown without a delay.
#pragma once

#include <string>
#include <vector>

class Component;

namespace GameHelper {

void addPoor(const std::string& key, const std::vector<std::string>& tempList);
void addPoorDontClear(const std::vector<std::string>& tempList);  // panels that belong to every group

// Makes the group current; `isGC` also frees what nobody uses now.
void initPoor(const std::string& key, bool isGC);
std::vector<std::string> panelsOf(const std::string& key);  // those that `initPoor` will want
bool isPoorState(const std::string& key);                   // is it the current one?

void movePanel(const std::string& name);       // out of sight, but still running
void PlayPanelMusic(const std::string& name);  // if it belongs to the group "PanelMusic"

bool isOnEnable(const Component& component);  // it runs and was not put out of sight

}  // namespace GameHelper
