/*
 * Shows the question about missing coins or diamonds and passes on one answer. `OnConfirm` and
 * `OnClose` both end in `close`.
 */
#include "ui/shop/pay/PayConfirmDialog.h"

#include "core/items/ItemManager.h"
#include "ui/shell/panels/UIManager.h"
#include "ui/shell/sprites/ImageUtil.h"

const Class PayConfirmDialog::description =
    Class::of<PayConfirmDialog, IptvPanel>("PayConfirmDialog")
        .FIELDS(PayConfirmDialog, spLogo, labMessage)
        .operation("OnConfirm", &PayConfirmDialog::OnConfirm);

void PayConfirmDialog::Show(int itemId, int nums, Answer<bool> callback) {
  constexpr int kAbove = 500;
  // The panel must be shown first, since `instance` is set when it is created.
  UIManager::instance->ShowPanel(Name, UIManager::instance->GetTopPanelZ() + kAbove);
  instance->ShowPage(itemId, nums, std::move(callback));
}

void PayConfirmDialog::ShowPage(int itemId, int nums, Answer<bool> callback) {
  this->itemId = itemId;
  this->nums = nums;
  this->callback = std::move(callback);
  GameHelper::SetSpriteCustom(*spLogo, ItemManager::instance->GetItem(itemId)->spriteName);
  labMessage->setText(itemId == ItemID::Diamond ? "钻石不足，是否立即购买?" : "金币不足，是否立即购买?");
}

void PayConfirmDialog::close(bool isConfirmed) {
  // Taken out before the panel hides and the asker goes on, since he may show the dialog again and
  // set a new callback.
  Answer<bool> asker = std::move(callback);
  UIManager::instance->HidePanel(Name);
  asker(isConfirmed);
}
