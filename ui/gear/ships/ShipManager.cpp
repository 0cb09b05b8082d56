#include "ui/gear/ships/ShipManager.h"

ShipManager::ShipManager()
    : RecordManager("ShipAttr", {"ship__current_itemID", Store::Scrambled, ShipConfig::kFree}) {
  Initialize();
}

void ShipManager::createFile() {
  FileUtil::writeConfigToFile("ShipAttr", std::vector<ShipConfig>(3), false);
}
