// What a server offers in place of packaged files, and what of it this device already has.
#pragma once

#include "core/tables/ConfigType.h"
#include "engine/base/Record.h"

struct UpdateItem {
  std::string fileName = "fileName";
  int id = 0;
  std::string url = "url";
  int version = 1;      // the one to install
  int localVer = 0;     // the one installed; below 0: withdrawn
  int downloadVer = 0;  // the one that waits for its installation
  ConfigType type = ConfigType::XML;
  static const Record description;
};

// Files that are only installed together.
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

  void merge(const UpdateInfo& newer);  // keeps what is known of the files on this device
};
