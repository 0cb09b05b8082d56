#include "game/hero/action/ModelControl.h"

#include "core/text/XMLReader.h"
#include "engine/scene/Class.h"

const Record ModelControlData::description =
    Record::of<ModelControlData>("ModelControlData")
        .field("playerID", &ModelControlData::playerID)
        .field("weapon1", &ModelControlData::weapon1)
        .field("weapon2", &ModelControlData::weapon2)
        .field("weapon3", &ModelControlData::weapon3)
        .field("allAttacksData", &ModelControlData::allAttacksData)
        .field("specialAttackData", &ModelControlData::specialAttackData)
        .field("PKAllAttacksData", &ModelControlData::PKAllAttacksData)
        .field("PKSpecialAttackData", &ModelControlData::PKSpecialAttackData)
        .field("PKFinishStartAttackData", &ModelControlData::PKFinishStartAttackData)
        .field("hurtEffectNames", &ModelControlData::hurtEffectNames)
        .field("hurtPosNames", &ModelControlData::hurtPosNames)
        .field("PKFinishStartEffectName", &ModelControlData::PKFinishStartEffectName)
        .field("PKFinishRushEffectName", &ModelControlData::PKFinishRushEffectName);

const Class ModelControl::description =
    Class::of<ModelControl>("ModelControl")
        .field("data", &ModelControl::data)
        .operation("SaveData", &ModelControl::SaveData)
        .operation("ReadData", &ModelControl::ReadData);

namespace {

std::string fileOf(int playerID) {
  return fmt::format("PlayerModelData_{}", playerID);
}

XMLReader<ModelControlData> toolFile(int playerID) {
  return {(Resources::ownFolder() / "data").string(), fileOf(playerID) + ".xml"};
}

}  // namespace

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
  if (stored) data = *stored;
}

void ModelControl::SaveData() {
  if (data.playerID >= 1) toolFile(data.playerID).ExportXMLDataInEditorMode(data);
}

void ModelControl::ReadData() {
  if (data.playerID < 1) return;
  if (auto stored = toolFile(data.playerID).ImportXMLDataInEditorMode()) data = *stored;
}
