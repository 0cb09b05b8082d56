/*
 * Reads and writes the attacks of a role as XML. In the running game `load` fetches them by the
 * role's number; `SaveData` and `ReadData` do the same for tools in the project's folder. All
 * three build the file name with `fileOf`, so they agree on it.
 */
#include "game/hero/action/ModelControl.h"

#include "core/text/XMLReader.h"
#include "engine/scene/Class.h"

const Record ModelControlData::description =
    Record::of<ModelControlData>("ModelControlData")
        .FIELDS(ModelControlData, playerID, weapon1, weapon2, weapon3, finisherGain, allAttacksData,
                specialAttackData, PKAllAttacksData, PKSpecialAttackData, PKFinishStartAttackData,
                hurtEffectNames, hurtPosNames, PKFinishStartEffectName, PKFinishRushEffectName);

const Class ModelControl::description =
    Class::of<ModelControl>("ModelControl")
        .field("data", &ModelControl::data)
        .OPERATIONS(ModelControl, SaveData, ReadData);

namespace {

std::string fileOf(int playerID) {
  return fmt::format("PlayerModelData_{}", playerID);
}

XMLReader<ModelControlData> toolFile(int playerID) {
  return {(Resources::ownFolder() / "data").string(), fileOf(playerID) + ".xml"};
}

}  // namespace

// A weapon id outside 1 to 3 answers 0, the same as a weapon whose set was left at its default.
int ModelControlData::setOf(int weaponId) const {
  switch (weaponId) {
    case 1:
      return weapon1;
    case 2:
      return weapon2;
    case 3:
      return weapon3;
    default:
      return 0;
  }
}

void ModelControl::load(int playerID) {
  data.playerID = playerID;
  auto stored = XMLReader<ModelControlData>::ImportXMLDataInPlayingMode("data/" + fileOf(playerID));
  // The whole record is replaced, `playerID` included, so the number in the file wins over the one
  // asked for.
  if (stored) data = *stored;
}

void ModelControl::SaveData() {
  if (data.playerID >= 1) toolFile(data.playerID).ExportXMLDataInEditorMode(data);
}

void ModelControl::ReadData() {
  if (data.playerID < 1) return;
  // If the import gives nothing, the data stay as they are.
  if (auto stored = toolFile(data.playerID).ImportXMLDataInEditorMode()) data = *stored;
}
