// The boxes that the ranks of duels bring, to be opened one after the other.
#pragma once

#include "core/tables/ConfigTable.h"
#include "engine/base/Lazy.h"

// A row of the table "PKBoxConfig".
struct PKBox {
  static const Record description;

  int BoxID = 0;  // from 1 on
  std::string BoxName, BoxDesc;
  int RewardCoinsCount = 0, RewardDiamondCount = 0;
  std::string BoxCloseIconName, BoxOpenIconName;  // sprites
};

class PKBoxManager {
 public:
  static inline Lazy<PKBoxManager> instance;
  PKBoxManager() { m_boxes.load(); }

  const ConfigTable<PKBox>::Rows& GetPKBoxList() const { return m_boxes.rows(); }
  std::shared_ptr<PKBox> GetPKBoxByID(int id) const;  // by its place, from 1 on; else none

  bool isAllClaimed() const;
  std::shared_ptr<PKBox> shown() const;  // the next one; after the last one that

 private:
  ConfigTable<PKBox> m_boxes{"PKBoxConfig", &PKBox::BoxID};
};
