/*
 * Keeps the children of a list object in step with the records of the list. Creating makes a child
 * for each record, and saving reads the children back into a vector. The order lives in the
 * numbers at the start of the children's names, which sorting, renaming and adding share. In an
 * edited scene the frame callback compares the sorted children with those it saw last; after a
 * change it renumbers them and has the root save and store the whole tree.
 */
#include "leveldata/editor/DataSerializableArrayBehavior.h"

#include "engine/base/Numbers.h"
#include "engine/scene/Class.h"
#include "engine/scene/EditedScene.h"
#include "leveldata/editor/DataSerializableProxyBehavior.h"
#include "leveldata/records/RecordFactories.h"

const Class DataSerializableArrayBehavior::description =
    Class::of<DataSerializableArrayBehavior>("DataSerializableArrayBehavior")
        .field("factoryReflectionType", &DataSerializableArrayBehavior::factoryReflectionType)
        .operation("AddEmptyProxy", &DataSerializableArrayBehavior::AddRecord);

DataSerializableArrayBehavior& DataSerializableArrayBehavior::CreateDataSerializableArray(
    Object& parent, const IDataSerializableFactory* factory, const std::string& name) {
  auto& holder = Object::create(name, &parent).add<DataSerializableArrayBehavior>();
  holder.m_factory = factory;
  holder.factoryReflectionType = RecordFactories::nameOf(factory);
  return holder;
}

void DataSerializableArrayBehavior::UpdateFactory() {
  if (!m_factory) m_factory = RecordFactories::find(factoryReflectionType);
}

std::vector<Ref<DataSerializableProxyBehavior>> DataSerializableArrayBehavior::GetSortedProxies() const {
  std::vector<Ref<DataSerializableProxyBehavior>> proxies;
  for (const Ref<Object>& child : object().children())
    if (auto proxy = child->get<DataSerializableProxyBehavior>()) proxies.push_back(proxy);
  // Equal numbers keep the order of the children, so a copy of 1-TrackChunk that stands behind it
  // stays behind it.
  std::ranges::stable_sort(proxies, {}, [](const auto& proxy) { return proxy->number(); });
  return proxies;
}

void DataSerializableArrayBehavior::RenameProxyObjects() {
  for (int number = 0; const auto& proxy : GetSortedProxies()) {
    // UpdateName reads the number back from the name, so the plain number has to be set first.
    // Proxies numbered 0, 2, 2 become 0, 1, 2.
    proxy->object().setName(toText(number++));
    proxy->UpdateName();
  }
}

Ref<DataSerializableProxyBehavior> DataSerializableArrayBehavior::AddEmptyProxy() {
  UpdateFactory();
  // Leaves the proxies numbered from 0 without gaps, so the child count is free as the next
  // number: after 0, 1, 2 the new one gets 3.
  RenameProxyObjects();
  if (!m_factory) return {};
  std::map<int, std::string> types = m_factory->GetTypes();
  IDataSerializable record;
  // With several types to choose from, the record stays empty and the proxy gets a name like
  // 3-null.
  if (types.size() == 1) record = m_factory->GetInstance(types.begin()->first);
  return DataSerializableProxyBehavior::CreateDataSerializableProxy(
      object(), record, m_factory, toText(object().childCount()));
}

void DataSerializableArrayBehavior::CreateProxyObjects(const Type& list, const void* records) {
  UpdateFactory();
  if (!m_factory) return;
  RemoveProxyObjects();
  for (int i = 0; i < int(list.count(records)); ++i) {
    // The proxy gets a copy, so an edit does not touch the parent's list until that is saved.
    std::shared_ptr<void> copy = list.element->make();
    list.element->assign(copy.get(), list.at(const_cast<void*>(records), i));
    DataSerializableProxyBehavior::CreateDataSerializableProxy(
        object(), {*list.element->record, copy}, m_factory, toText(i));
  }
}

void DataSerializableArrayBehavior::RemoveProxyObjects() {
  while (object().childCount() > 0) object().child(object().childCount() - 1).destroyNow();
}

std::vector<IDataSerializable> DataSerializableArrayBehavior::SaveProxyObjects(bool isSaveButton) {
  std::vector<IDataSerializable> records;
  for (const auto& proxy : GetSortedProxies()) {
    proxy->Init();
    // This shares the proxy's record, so what the nested save writes is in the result, too. A
    // proxy without a record is skipped, which makes the result shorter.
    IDataSerializable data = proxy->GetDataSerializable();
    if (!data) continue;
    if (isSaveButton) proxy->WriteScheme();
    proxy->SaveProxyObjects(isSaveButton);
    records.push_back(data);
  }
  return records;
}

Ref<DataSerializableBehavior> DataSerializableArrayBehavior::GetParentDataSerializableBehavior() const {
  return DataSerializableBehavior::rootAbove(object());
}

void DataSerializableArrayBehavior::onFrame() {
  if (!EditedScene::isOn()) return;
  if (object().localPosition() != Vec3(0)) object().setLocalPosition(Vec3(0));
  if (object().localScale() != Vec3(1)) object().setLocalScale(Vec3(1));
  if (object().localRotation() != Quat::none()) object().setLocalRotation(Quat::none());

  std::vector<Ref<DataSerializableProxyBehavior>> present = GetSortedProxies();
  if (present == m_knownChilds) return;
  // Renaming keeps the order, so the next frame finds nothing new. Without a root the change still
  // counts as seen.
  m_knownChilds = std::move(present);
  Ref<DataSerializableBehavior> root = GetParentDataSerializableBehavior();
  if (!root) return;
  RenameProxyObjects();
  root->SaveProxyObjects(false);
  root->UpdateEncodedDataThroughSerializedObject();
}
