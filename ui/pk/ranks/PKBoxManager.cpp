/*
 * Finds boxes by their place, and tells from the numbers in ChallengeManager which one to show.
 */
#include "ui/pk/ranks/PKBoxManager.h"

#include "ui/pk/ranks/ChallengeManager.h"

const Record PKBox::description = Record::of<PKBox>("PKBox").FIELDS(
    PKBox, BoxID, BoxName, RewardCoinsCount, RewardDiamondCount, BoxCloseIconName, BoxOpenIconName, BoxDesc);

std::shared_ptr<PKBox> PKBoxManager::GetPKBoxByID(int id) const {
  return id >= 1 && id <= int(m_boxes.rows().size()) ? m_boxes.rows()[id - 1] : nullptr;
}

bool PKBoxManager::isAllClaimed() const {
  // With ten boxes, a CurrentBoxNum of 11 means that the last one has been opened.
  return ChallengeManager::CurrentBoxNum > int(m_boxes.rows().size());
}

std::shared_ptr<PKBox> PKBoxManager::shown() const {
  return GetPKBoxByID(isAllClaimed() ? ChallengeManager::MaxBoxNum : ChallengeManager::CurrentBoxNum);
}
