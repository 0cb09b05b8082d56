// A word of play scripts that lets another pet go along, by its number from 1 on: pet 3
#include "core/data/GameDataManager.h"
#include "core/events/GameEventDispatcher.h"
#include "engine/play/PlayWords.h"
#include "ui/gear/pets/PetLevelUpEvent.h"

namespace {

const PlayCommand pet("pet", [](PlayLine& line) {
  GameDataManager::setVal(G_DataType::Pet_ID, line.integer() - 1);
  GameEventDispatcher::dispatcherEvent(nullptr, PetLevelUpEvent());
});

}  // namespace
