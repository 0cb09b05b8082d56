/*
 * Turns a record into a tree of objects and back by walking its fields. A list becomes an array
 * object with a proxy for each record, and a single nested record becomes a proxy, whose creation
 * continues the walk below it. Saving takes the same way, but deeper records are written before
 * those that contain them. In an edited scene each frame copies the object's pose into the record
 * and applies the custom rules; a change is reported through the editor event, first for this
 * behavior, then for the root above it.
 */
#include "leveldata/editor/DataSerializableBehavior.h"

#include "engine/base/Console.h"
#include "engine/scene/Class.h"
#include "engine/scene/EditedScene.h"
#include "engine/storage/Bytes.h"
#include "leveldata/editor/CustomDataSerializableBehavior.h"
#include "leveldata/editor/DataSerializableArrayBehavior.h"
#include "leveldata/editor/DataSerializableProxyBehavior.h"
#include "leveldata/format/DataSerializer.h"
#include "leveldata/format/ReflectionUtils.h"

const Class DataSerializableBehavior::description =
    Class::of<DataSerializableBehavior>("DataSerializableBehavior")
        .FIELDS(DataSerializableBehavior, encodedData, isShowGizmos);

namespace {

void storeRecords(const DataSerializableFieldInfo& info, const std::vector<IDataSerializable>& records) {
  const Type& list = *info.field->type;
  // The field is set after the last record has fitted, so a throw leaves the old list in place.
  AnyValue fresh = list.make();
  list.resize(fresh.get(), records.size());
  for (std::size_t i = 0; i < records.size(); ++i) {
    const Record& type = records[i].description();
    // Compares the addresses of the descriptions, so a record of a derived class is refused as
    // well.
    if (&type != list.element->record)  // a designer has hung it here
      throw std::runtime_error(fmt::format("a {} does not belong to \"{}\"", type.name(), info.field->key));
    list.element->assign(list.at(fresh.get(), i), records[i].record());
  }
  info.field->set(info.data.record(), fresh.get());
}

// Four zeros mean no rotation, too.
template <class T>
bool isSamePose(const T& a, const T& b) {
  // Quaternions that differ only in length are the same rotation, so a stored one that is not of
  // unit length does not count as a change.
  if constexpr (std::is_same_v<T, Quat>) return a == b || a.normalized() == b.normalized();
  return a == b;
}

void destroyChildren(Object& object) {
  while (object.childCount() > 0) object.child(object.childCount() - 1).destroyNow();
}

}  // namespace

// --- its record

void DataSerializableBehavior::Init() {
  // A record in memory wins over the text, so edits are not overwritten; UpdateData reads the text
  // anew.
  if (!GetDataSerializable()) LoadEncodedData(encodedData);
}

void DataSerializableBehavior::LoadEncodedData(const std::string& text) {
  const IDataSerializableFactory* factory = GetFactory();
  bool isThere = factory && !text.empty();
  SetDataSerializable(
      isThere ? DataSerializer::Deserialize(fromBase64(text), *factory) : IDataSerializable());
}

std::string DataSerializableBehavior::SaveEncodedData() {
  const IDataSerializableFactory* factory = GetFactory();
  IDataSerializable data = GetDataSerializable();
  if (!factory || !data) return "";
  // Writes the tree into the record that `data` shares, so the text below holds the latest
  // changes. The text is returned, not put into `encodedData`.
  SaveProxyObjects(false);
  return toBase64(DataSerializer::Serialize(data, factory));
}

void DataSerializableBehavior::UpdateEncodedDataThroughSerializedObject() {
  if (*editorEvent)
    (*editorEvent)(*this);
  else
    Console::error("Editor event is not exist!!");
}

// --- its tree

void DataSerializableBehavior::CreateProxyObjects() {
  RemoveProxyObjects();
  if (IDataSerializable data = GetDataSerializable()) CreateProxyObjects(object(), data);
}

void DataSerializableBehavior::RemoveProxyObjects() {
  destroyChildren(object());
}

void DataSerializableBehavior::SaveProxyObjects(bool isSaveButton) {
  if (IDataSerializable data = GetDataSerializable()) SaveProxyObjects(object(), data, isSaveButton);
}

void DataSerializableBehavior::CreateProxyObjects(Object& parent, const IDataSerializable& record) {
  for (const DataSerializableFieldInfo& info : ReflectionUtils::GetArrayFields(record)) {
    info.field->view(info.data.record(), [&](const void* records) {
      // An empty list gets an object only if it is editable, as the place where records can be
      // added.
      if (!info.visible || (info.field->type->count(records) == 0 && !info.editable)) return;
      Ref<Object> child = parent.find(info.niceFieldName);
      Ref<DataSerializableArrayBehavior> holder =
          child ? child->get<DataSerializableArrayBehavior>()
                : Ref(DataSerializableArrayBehavior::CreateDataSerializableArray(
                      parent, info.factory, info.niceFieldName));
      if (holder) holder->CreateProxyObjects(*info.field->type, records);
    });
  }
  for (const DataSerializableFieldInfo& info : ReflectionUtils::GetNonInlineFields(record)) {
    Ref<Object> child = parent.find(info.niceFieldName);
    // A proxy that exists gets the nested record and is filled here; a new one builds its own
    // subtree while it is created.
    if (child && child->get<DataSerializableProxyBehavior>()) {
      child->get<DataSerializableProxyBehavior>()->SetDataSerializable(info.nested());
      CreateProxyObjects(*child, info.nested());
    } else {
      DataSerializableProxyBehavior::CreateDataSerializableProxy(
          parent, info.nested(), info.factory, info.niceFieldName);
    }
  }
}

void DataSerializableBehavior::SaveProxyObjects(
    Object& parent, const IDataSerializable& record, bool isSaveButton) {
  for (const DataSerializableFieldInfo& info : ReflectionUtils::GetArrayFields(record)) {
    // A list that has no object, such as an empty one that is not editable, keeps its stored
    // value.
    Ref<Object> child = parent.find(info.niceFieldName);
    if (Ref<DataSerializableArrayBehavior> holder =
            child ? child->get<DataSerializableArrayBehavior>() : nullptr)
      storeRecords(info, holder->SaveProxyObjects(isSaveButton));
  }
  for (const DataSerializableFieldInfo& info : ReflectionUtils::GetNonInlineFields(record)) {
    Ref<Object> child = parent.find(info.niceFieldName);
    Ref<DataSerializableProxyBehavior> proxy = child ? child->get<DataSerializableProxyBehavior>() : nullptr;
    if (!proxy) continue;
    // The proxy's text counts here, not its record in memory, so a change must have reached
    // `encodedData` before the tree is saved.
    proxy->LoadEncodedData(proxy->encodedData);
    IDataSerializable data = proxy->GetDataSerializable(), stored = info.nested();
    if (!data || &data.description() != &stored.description()) continue;
    // Has to come before the copy, which takes over the record as it is at that moment.
    SaveProxyObjects(*child, data, isSaveButton);
    data.description().copy(stored.record(), data.record());
  }
}

// --- its relatives

Ref<DataSerializableArrayBehavior> DataSerializableBehavior::GetArrayBehavior(std::string_view fieldName) {
  Ref<Object> child = object().find(ReflectionUtils::NiceFieldName(fieldName));
  return child ? child->get<DataSerializableArrayBehavior>() : nullptr;
}

Ref<DataSerializableBehavior> DataSerializableBehavior::FindParentWithDataOfType(const Record& type) const {
  // The search starts above the object, so it does not find itself. The nearest fitting record
  // wins, and one of a derived class fits.
  for (Object* above = object().parent(); above; above = above->parent())
    if (Ref<DataSerializableBehavior> behavior = above->get<DataSerializableBehavior>())
      if (IDataSerializable data = behavior->GetDataSerializable();
          data && data.description().derivesFrom(type))
        return behavior;
  return {};
}

IDataSerializable DataSerializableBehavior::dataAbove(Object* from, const Record& type) {
  // Looks at `from` itself, too. FindParentDataWithDataOfType passes the grandparent, because the
  // parent of a record in a list is the list object.
  for (; from; from = from->parent())
    if (Ref<DataSerializableBehavior> behavior = from->get<DataSerializableBehavior>())
      if (IDataSerializable data = behavior->GetDataSerializable();
          data && data.description().derivesFrom(type))
        return data;
  return {};
}

Ref<DataSerializableBehavior> DataSerializableBehavior::GetParentDataSerializableBehavior() const {
  return rootAbove(object());
}

Ref<DataSerializableBehavior> DataSerializableBehavior::rootAbove(const Object& object) {
  // Climbs over lists and proxies: from 0-TrackChunk past Chunks to Road_1_4. For a behavior with
  // no such object above it, the result is empty.
  for (Object* above = object.parent(); above; above = above->parent())
    if (Ref<DataSerializableBehavior> behavior = above->get<DataSerializableBehavior>())
      if (!dynamic_cast<DataSerializableProxyBehavior*>(behavior.get())) return behavior;
  return {};
}

// --- in every frame

const std::shared_ptr<CustomDataSerializableBehavior>&
DataSerializableBehavior::GetCustomDataSerializableBehavior() {
  UpdateCustomDataSerializableBehavior();
  return m_custom;
}

void DataSerializableBehavior::UpdateCustomDataSerializableBehavior() {
  Init();
  IDataSerializable data = GetDataSerializable();
  const Record* type = data ? &data.description() : nullptr;
  // Rules are made anew when the class of the record changes, not for another record of the same
  // class. A class without rules is remembered as well, so it is not looked up again in the next
  // frame.
  if (std::exchange(m_customFor, type) == type) return;
  m_custom = CustomDataSerializableBehaviorFactory::GetCustomBehavior(data);
  if (m_custom) m_custom->Init(*this, data);
}

void DataSerializableBehavior::UpdateDataFromTransform(const IDataSerializable& data, bool& dirty) const {
  auto copy = [&]<class T>(const char* name, const T& pose) {
    const Field* field = ReflectionUtils::GetField(data, name, typeOf<T>());
    // A field that is missing or has another type is left alone. An equal pose must not set
    // `dirty`, or the record would be stored again in every frame.
    if (!field || isSamePose(ReflectionUtils::GetFieldValue(data, name, T{}), pose)) return;
    field->set(data.record(), &pose);
    dirty = true;
  };
  copy("position", object().localPosition());
  copy("scale", object().localScale());
  copy("rotation", object().localRotation());
}

void DataSerializableBehavior::onFrame() {
  if (!EditedScene::isOn()) return;
  UpdateCustomDataSerializableBehavior();
  IDataSerializable data = GetDataSerializable();
  if (!data) return;
  bool dirty = false;
  // The pose goes in before the rules run, so that ApplyRules works on the moved record.
  if (!m_custom || m_custom->StoresTransform()) UpdateDataFromTransform(data, dirty);
  if (m_custom) m_custom->ApplyRules(*this, data, dirty);
  if (!dirty) return;
  SetDataSerializable(data);
  // The own text comes before the root's, because saving the root reads single nested records
  // again from their `encodedData`.
  UpdateEncodedDataThroughSerializedObject();
  if (Ref<DataSerializableBehavior> root = GetParentDataSerializableBehavior())
    root->UpdateEncodedDataThroughSerializedObject();
}

void DataSerializableBehavior::onLateFrame() {
  if (!EditedScene::isOn() || !m_custom) return;
  IDataSerializable data = GetDataSerializable();
  // Uses the rules that onFrame has made. The flag governs these marks, but not what onOverlay
  // draws.
  if (data && isShowGizmos) m_custom->DrawGizmos(*this, data);
}

void DataSerializableBehavior::onOverlay() {
  IDataSerializable data = GetDataSerializable();
  if (EditedScene::isOn() && m_custom && data) m_custom->DrawGui(*this, data);
}
