#include "ui/hud/results/ModelLevelResultHelper.h"

#include "core/data/GameDataManager.h"
#include "core/events/GameEventDispatcher.h"
#include "core/events/ItemEvents.h"
#include "ui/events/wheel/UIBigWheelMainPanel.h"
#include "ui/events/wheel/UIBigWheelManager.h"
#include "ui/hud/results/UIGameResult.h"
#include "ui/levelmode/gifts/GiveRewards.h"
#include "ui/shell/sprites/ImageUtil.h"

const Record RedPaperItemData::description =
    Record::of<RedPaperItemData>("RedPaperItemData")
        .FIELDS(RedPaperItemData, m_labelDescription, m_spriteIcon, m_objectItem, m_labelName);

const Class ModelLevelResultHelper::description =
    Class::of<ModelLevelResultHelper>("ModelLevelResultHelper")
        .FIELDS(ModelLevelResultHelper, m_listItem, btnRefresh)
        .OPERATIONS(ModelLevelResultHelper, onClickRefresh, onClickWheels0, onClickWheels1, onClickWheels2);

void ModelLevelResultHelper::onEnabled() {
  GameEventDispatcher::listen<ItemCountChangeEvent>(*this, &ModelLevelResultHelper::dropOwned);
  refresh();
}

// The wheel has brought one of them, or a VIP level.
void ModelLevelResultHelper::dropOwned() {
  auto isOwned = [](const auto& prize) { return CallsManager::isOwnedForGood(prize->rewardID); };
  if (std::ranges::any_of(m_listRedPer, isOwned)) refresh();
}

void ModelLevelResultHelper::refresh() {
  int count = 0;
  m_listRedPer = CallsManager::instance->getRandomRedPaperReward(0, count);
  for (int i = 0; i < int(m_listItem.size()); ++i) {
    const RedPaperItemData& view = m_listItem[i];
    bool isShown = i < int(m_listRedPer.size());
    view.m_objectItem->setActive(isShown);
    if (!isShown) continue;
    auto prize = ItemManager::instance->GetItem(m_listRedPer[i]->rewardID);
    GameHelper::SetSpriteCustom(*view.m_spriteIcon, prize->spriteName);
    if (view.m_labelDescription) view.m_labelDescription->setText(prize->descriptionText);
    view.m_labelName->setText(prize->name);
  }
  if (btnRefresh) btnRefresh->object().setActive(count > int(m_listRedPer.size()));
}

void ModelLevelResultHelper::choose(int index) {
  RedPaperItem offer = *m_listRedPer.at(index);
  int envelopes = GameDataManager::getVali(G_DataType::红包);
  if (envelopes >= offer.goal) {
    GameDataManager::setVal(G_DataType::红包, envelopes - offer.goal);
    GameHelper::giveRewards({ItemManager::instance->CloneItem(offer.rewardID, offer.rewardNumber)});
    return refresh();
  }
  int mode = std::max(int(UIGameResult::getType()), 0);
  UIBigWheelManager::instance->init(mode, offer.rewardID, offer.rewardNumber);
  UIBigWheelMainPanel::Show();
}
