// The list of files that a server offers in place of packaged ones, with what this device already has of them.
#pragma once

#include "core/tables/ConfigType.h"
#include "engine/base/Record.h"

struct UpdateItem {
  std::string fileName = "fileName";
  int id = 0;
  std::string url = "url";
  int version = 1;      // the version to install
  int localVer = 0;     // the installed version; below 0 for a withdrawn file
  int downloadVer = 0;  // the version that waits for its installation
  ConfigType type = ConfigType::XML;
  static const Record description;
};

// Files that change together.
struct UpdeteGroup {
  int groupId = 0;
  std::vector<int> groupIds;
  static const Record description;
};

struct UpdateInfo {
  std::string url;
  int version = 0;
  std::vector<std::shared_ptr<UpdateItem>> items;
  std::vector<UpdeteGroup> groups;
  static const Record description;

  void merge(const UpdateInfo& newer);  // keeps the versions on this device
};
