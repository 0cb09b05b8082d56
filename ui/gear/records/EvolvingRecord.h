// Weapons and pets: they evolve twice on their way up.
#pragma once

#include "ui/gear/records/UpgradableRecord.h"

struct EvolvingRecord : UpgradableRecord, ICommonPay {
  int evolutionStep1Lv = 0, evolutionStep2Lv = 0;  // the last levels of the first and second stage
  int evolutionStep1PayConfigId = 0, evolutionStep2PayConfigId = 0;  // ids of prices

  int getEvolutionMaxLevel() const override { return evolutionStep1Lv + 1; }
  int getSuperEvolutionMaxLevel() const override { return evolutionStep2Lv + 1; }
  int getPayConfigIDEvolution() const override { return evolutionStep1PayConfigId; }
  int getPayConfigIDSuperEvolution() const override { return evolutionStep2PayConfigId; }

 protected:
  int stage() const;  // 1 to 3
};
