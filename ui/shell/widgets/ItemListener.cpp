/*
 * Keeps a label equal to the count of one item, by reading it anew whenever an event names that
 * item.
 */
#include "ui/shell/widgets/ItemListener.h"

#include "core/events/GameEventDispatcher.h"
#include "core/items/ItemManager.h"
#include "engine/base/Numbers.h"
#include "engine/scene/Class.h"

const Class ItemListener::description =
    Class::of<ItemListener>("ItemListener").FIELDS(ItemListener, m_labelNumber, m_itmeID);

void ItemListener::init(int id, const Ref<Text>& label) {
  m_itmeID = id;
  m_labelNumber = label;
  Refresh();
}

// Without a label it does nothing, which also covers a call before init().
void ItemListener::Refresh() {
  if (m_labelNumber) m_labelNumber->setText(toText(ItemManager::instance->GetItem(m_itmeID)->Count()));
}

// Events tell only of later changes, so the present count is read here.
void ItemListener::onEnabled() {
  GameEventDispatcher::listen<ItemCountChangeEvent>(*this, &ItemListener::onCountChanged);
  Refresh();
}

void ItemListener::onCountChanged(const ItemCountChangeEvent& event) {
  if (event.itemId == m_itmeID) Refresh();
}

void GameHelper::addItemListener(int id, const Ref<Text>& label) {
  label->object().add<ItemListener>().init(id, label);
}
