// The rows of the big wheel's tables.
#pragma once

#include "core/tables/NumberList.h"
#include "ui/events/draw/Marquee.h"
#include "ui/events/draw/PaoMaDeng.h"

// A wheel: its sectors, its prize, and the ladder of stars that leads there.
struct BigWheelConfig {
  static const Record description;

  int id = 0;
  NumberList use_payconfigs;    // the price of a spin on each rung of the ladder
  int competition_version = 0;  // who offers this wheel
  NumberList results;           // the stars that each sector gives or takes
  // For each rung the place of a `BigWheelChanceConfig` in its table; there are as many stars.
  NumberList chancesid;
  std::string fromserver;  // "Y": the server hands the prize over, so no spin wins it
  std::string ifsingle;    // "Y": a player can win it once

  // The prize. It is kept among the saved values.
  int rewarditem_id() const;
  void setRewarditem_id(int itemId);

  int stars() const { return int(chancesid.size()); }
  bool isSingle() const { return ifsingle == "Y"; }
  bool isFromServer() const { return fromserver == "Y"; }
  bool isWonForGood() const;  // the player has the prize and cannot win it again
};

struct BigWheelChanceConfig {
  int id = 0;
  NumberList chances;  // of each sector, in percent; the first one gets what is missing
  static const Record description;
};

struct BigWheelDengColorsConfig : LampColour {
  static const Record description;
};

struct BigWheelBroadCastConfig : BroadCastRow {
  int competition_version = 0;  // -1: for the map of activities
  static const Record description;
};

// What all wheels of one version have in common. The first row is that of version 0.
struct CompetitionConfig {
  int competition_id = 0;
  NumberList freeitem_ids;       // items that pay for a spin in place of its price; -1: none
  NumberList freeitem_needNums;  // how many of each
  int buystar_payid = 0;         // the price of two stars
  static const Record description;
};
