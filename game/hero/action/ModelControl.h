// The attacks of a role, on its model. They come from the file "data/PlayerModelData_" with the role's number.
#pragma once

#include "engine/scene/Component.h"
#include "game/hero/action/AttackData.h"

struct ModelControlData {
  int playerID = 0;                           // the role, from 1 on
  int weapon1 = 0, weapon2 = 0, weapon3 = 0;  // the set that belongs to the weapon
  // What a blow adds to the chance of a finisher: more for a role whose blows are few, or leave no enemy near him.
  int finisherGain = 1;
  std::vector<PlayerAllAttacksData> allAttacksData;
  std::vector<PlayerAttackDataArray> specialAttackData;  // one for each set
  std::vector<PlayerAllAttacksData> PKAllAttacksData;    // the same for PK fights
  std::vector<PlayerAttackDataArray> PKSpecialAttackData;
  PlayerAttackDataArray PKFinishStartAttackData;
  std::vector<std::string> hurtEffectNames, hurtPosNames;
  std::string PKFinishStartEffectName, PKFinishRushEffectName;

  int setOf(int weaponId) const;

  static const Record description;
};

class ModelControl final : public Component {
 public:
  static const Class description;

  ModelControlData data;

  void load(int playerID);  // keeps what the template says when there is no file

  // For tools: the same file in the folder of the project.
  void SaveData();
  void ReadData();
};
