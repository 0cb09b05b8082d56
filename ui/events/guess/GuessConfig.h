// The rows of the tables of guess-the-size.
#pragma once

#include "core/tables/NumberList.h"
#include "ui/events/draw/Marquee.h"
#include "ui/events/draw/PaoMaDeng.h"

// A prize, what it costs to guess for it, and how likely each star is.
struct GuessConfig {
  static const Record description;

  int id = 0;                           // also its place in the table, from 0 on
  int use_itemid = 0, use_itemnum = 0;  // for a guess
  int rewarditem_id = 0;
  int competition_version = 0;  // who offers it
  std::string imagepath;
  NumberList chances;  // of each star, in percent
  std::string fromserver;
  std::string ifsavestars;                        // "Y": the stars are still there tomorrow
  int continue_itemid = 0, coutinue_itemnum = 0;  // to keep the stars after a loss
  std::string ifsingle;                           // "Y": a player can win it once

  int stars() const { return int(chances.size()); }
  bool savesStars() const { return ifsavestars == "Y"; }
  bool isWonForGood() const;  // the player has the prize and cannot win it again
};

struct PaoMaDengColorsConfig : LampColour {
  static const Record description;
};

struct GuessBroadCastConfig : BroadCastRow {
  static const Record description;
};
