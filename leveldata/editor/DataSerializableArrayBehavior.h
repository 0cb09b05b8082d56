// Stands for a list of records in the tree that `DataSerializableBehavior` shows. Its children are the records.
#pragma once

#include "engine/scene/Component.h"
#include "leveldata/format/IDataSerializable.h"

class DataSerializableBehavior;
class DataSerializableProxyBehavior;

class DataSerializableArrayBehavior final : public Component {
 public:
  static const Class description;

  std::string factoryReflectionType;  // the name of its factory

  static DataSerializableArrayBehavior& CreateDataSerializableArray(
      Object& parent, const IDataSerializableFactory* factory, const std::string& name);

  std::vector<Ref<DataSerializableProxyBehavior>> GetSortedProxies() const;
  void RenameProxyObjects();  // counts them from 0
  Ref<DataSerializableProxyBehavior> AddEmptyProxy();
  void AddRecord() { AddEmptyProxy(); }

  void CreateProxyObjects(const Type& list, const void* records);
  void RemoveProxyObjects();
  std::vector<IDataSerializable> SaveProxyObjects(bool isSaveButton);
  Ref<DataSerializableBehavior> GetParentDataSerializableBehavior() const;

  void onFrame() override;

 private:
  void UpdateFactory();

  const IDataSerializableFactory* m_factory = nullptr;
  std::vector<Ref<DataSerializableProxyBehavior>> m_knownChilds;
};
