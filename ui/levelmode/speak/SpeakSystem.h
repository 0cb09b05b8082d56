// All dialogues of the game: scripts, each a sequence of lines. It also knows which of them the player has seen.
#pragma once

#include "core/tables/ConfigTable.h"
#include "core/tables/LevelValues.h"
#include "engine/base/Lazy.h"

// A row of the table "speaksItemsAttrs".
struct SpeakItem {
  static const Record description;
  int ID = 0;
  std::string headIcon;  // without one a model is shown
  std::string messeage;
  int appearWay = 0;  // the number of the speech bubble on the panel
  float time = 0;     // seconds until the next line; 0 waits for the player
  std::string name;
  int headModleID = -1;
  int soundID = -1;
};

// A row of the table "speakModelLevels".
struct SpeakModelLevel {
  static const Record description;
  int ID = 0;
  int UILevelID = -1;
  std::string speaks;           // "3_5"
  std::vector<int> speaksList;  // the numbers of its lines
  bool onlyOne = true;          // it is played only once
  bool Background = false;
  bool isBreak = true;  // the player can skip it
};

class SpeakSystem {
 public:
  static inline Lazy<SpeakSystem> instance;

  void Initialize();  // reads both tables

  std::shared_ptr<SpeakModelLevel> getSpeakModelLevel(int id) const { return m_scripts.find(id); }
  std::shared_ptr<SpeakItem> getSpeakItem(int id) const { return m_lines.find(id); }

  // Whether there is nothing to play. Each script has a key of its own, unless the caller has another one.
  bool isVisit(int id, const std::string& key = "") const;
  void visit(int id, const std::string& key = "");

 private:
  ConfigTable<SpeakItem> m_lines{"speaksItemsAttrs", &SpeakItem::ID};
  ConfigTable<SpeakModelLevel> m_scripts{"speakModelLevels", &SpeakModelLevel::ID};
};
