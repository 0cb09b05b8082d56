/*
 * Ties one record to one scene object. Creation takes the pose from the record, encodes it, names
 * the object, builds the children and adds the component of a scheme, in that order. Afterwards
 * the pose flows the other way: in each edited frame the base class copies it into the record, and
 * then the parts that the record does not keep are reset. Inside a list the name also carries the
 * record's number.
 */
#include "leveldata/editor/DataSerializableProxyBehavior.h"

#include "engine/base/Numbers.h"
#include "engine/scene/Class.h"
#include "engine/scene/EditedScene.h"
#include "leveldata/editor/CustomDataSerializableBehavior.h"
#include "leveldata/editor/DataSerializableArrayBehavior.h"
#include "leveldata/format/ReflectionUtils.h"
#include "leveldata/records/BuildGroupData.h"
#include "leveldata/records/ObstacleGroupData.h"
#include "leveldata/records/RecordFactories.h"

const Class DataSerializableProxyBehavior::description =
    Class::of<DataSerializableProxyBehavior, DataSerializableBehavior>("DataSerializableProxyBehavior")
        .field("factoryReflectionType", &DataSerializableProxyBehavior::factoryReflectionType);

namespace {

// The component that plays the scheme also lays it out.
void addScheme(Object& object, const IDataSerializableFactory* factory) {
  // Factories are told apart by the address of their instance. If no class of that name is
  // registered, the object simply gets no component.
  auto add = [&](const IDataSerializableFactory& own, const char* component, const char* message) {
    const Class* description = Class::named(component);
    if (factory != &own || !description) return;
    object.add(*description);
    object.send(message);
  };
  add(DefaultDataSerializableFactory<ObstacleGroupData>::Instance, "ObstacleGroup", "TransObstacleGroup");
  add(DefaultDataSerializableFactory<BuildGroupData>::Instance, "BuildGroup", "TransBuildGroup");
}

}  // namespace

DataSerializableProxyBehavior& DataSerializableProxyBehavior::CreateDataSerializableProxy(
    Object& parent, const IDataSerializable& data, const IDataSerializableFactory* factory,
    const std::string& name) {
  Object& object = Object::create(name, &parent);
  // The pose has to be set before the first frame, or onFrame would copy the default pose over the
  // one in the record.
  object.setLocalPosition(ReflectionUtils::GetFieldValue(data, "position", Vec3(0)));
  object.setLocalScale(ReflectionUtils::GetFieldValue(data, "scale", Vec3(1)));
  object.setLocalRotation(ReflectionUtils::GetFieldValue(data, "rotation", Quat::none()));

  auto& proxy = object.add<DataSerializableProxyBehavior>();
  proxy.m_data = data;
  proxy.m_factory = factory;
  proxy.factoryReflectionType = RecordFactories::nameOf(factory);
  // Needs the record and the factory set above; without either the text would be empty.
  proxy.encodedData = proxy.SaveEncodedData();
  proxy.UpdateName();
  if (data) proxy.CreateProxyObjects();
  addScheme(object, factory);
  return proxy;
}

const IDataSerializableFactory* DataSerializableProxyBehavior::GetFactory() {
  if (!m_factory) m_factory = RecordFactories::find(factoryReflectionType);
  return m_factory;
}

int DataSerializableProxyBehavior::number() const {
  const std::string& name = object().name();
  // 12-TrackChunk gives 12. Without a hyphen the whole name is taken, so a bare 3 gives 3, which
  // RenameProxyObjects relies on.
  return toInt(std::string_view(name).substr(0, name.find('-')), 0);
}

bool DataSerializableProxyBehavior::IsInsideArray() const {
  return object().parent() && object().parent()->get<DataSerializableArrayBehavior>();
}

void DataSerializableProxyBehavior::UpdateName() {
  // Outside a list the name is that of the field, by which saving finds the object again, so it
  // must stay.
  if (!IsInsideArray()) return;
  Init();
  object().setName(fmt::format("{}-{}", number(), m_data ? m_data.description().name() : "null"));
}

void DataSerializableProxyBehavior::WriteScheme() {
  auto write = [this](const Record& type, const char* component, const char* operation) {
    // Expects that there is a record. Another class, a missing component or a missing operation
    // means nothing to do, but an answer other than true ends the whole save with an exception.
    if (!m_data.description().derivesFrom(type)) return;
    Ref<Component> group = object().get(component);
    const Operation* found = group ? group->type().findOperation(operation) : nullptr;
    if (found && found->call(*group, {}) != Argument(true))
      throw std::runtime_error(object().name() + " cannot be written");
  };
  write(ObstacleGroupData::description, "ObstacleGroup", "SerializeObstacles");
  write(BuildGroupData::description, "BuildGroup", "SerializeBuilds");
}

void DataSerializableProxyBehavior::onFrame() {
  // The base reads the record if there is none yet and stores the pose, so it has to run before
  // the pose is reset.
  DataSerializableBehavior::onFrame();
  if (EditedScene::isOn() && m_data) NormalizeTransform();
}

// A pose that no record stores would be lost.
void DataSerializableProxyBehavior::NormalizeTransform() {
  const auto& rules = GetCustomDataSerializableBehavior();
  auto hasField = [&](const char* name, const Type& type) {
    return ReflectionUtils::GetField(m_data, name, type) != nullptr;
  };
  // The record's own rules decide if there are any, otherwise a field of that name and type. With
  // a position but no scale, an object scaled to 2 goes back to 1 and stays where it is.
  bool keepsPosition = rules ? rules->UseTransformPosition() : hasField("position", typeOf<Vec3>());
  bool keepsScale = rules ? rules->UseTransformScale() : hasField("scale", typeOf<Vec3>());
  bool keepsRotation = rules ? rules->UseTransformRotation() : hasField("rotation", typeOf<Quat>());
  if (!keepsPosition && object().localPosition() != Vec3(0)) object().setLocalPosition(Vec3(0));
  if (!keepsScale && object().localScale() != Vec3(1)) object().setLocalScale(Vec3(1));
  if (!keepsRotation && object().localRotation() != Quat::none()) object().setLocalRotation(Quat::none());
}
