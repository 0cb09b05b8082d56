/*
 * Makes the name of the build known to the game data on creation, and sets the normal channel when
 * Initialize is called.
 */
#include "services/server/SDKManager.h"

#include "core/data/GameDataManager.h"
#include "core/log/Log.h"
#include "engine/base/EnumNames.h"
#include "engine/scene/Class.h"

const Class SDKManager::description =
    Class::of<SDKManager>("SDKManager").FIELDS(SDKManager, type, scriptDefineSymbol);

const Names& names(SDKType) {
  // The table runs from None to MI, so a type added after MI needs a new upper end here.
  static const Names table = namesOf<SDKType, int(SDKType::None), int(SDKType::MI)>();
  return table;
}

void SDKManager::onCreated() {
  object().keepAcrossScenes();
  instance = this;
  GameDataManager::setVal(G_DataType::Channel_ScriptDefineSymbol, scriptDefineSymbol);
}

void SDKManager::Initialize() {
  Log::d("scriptDefineSymbol===" + scriptDefineSymbol);
  GameDataManager::setCurrentChannel(GameChannel::NORMAL);
}
