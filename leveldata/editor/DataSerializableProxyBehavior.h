// Stands for one record in the tree that `DataSerializableBehavior` shows.
#pragma once

#include "leveldata/editor/DataSerializableBehavior.h"

class DataSerializableProxyBehavior final : public DataSerializableBehavior {
 public:
  static const Class description;

  std::string factoryReflectionType;  // the name of its factory

  static DataSerializableProxyBehavior& CreateDataSerializableProxy(
      Object& parent, const IDataSerializable& data, const IDataSerializableFactory* factory,
      const std::string& name);

  const IDataSerializableFactory* GetFactory() override;
  IDataSerializable GetDataSerializable() override { return m_data; }
  void SetDataSerializable(const IDataSerializable& data) override { m_data = data; }

  int number() const;  // its place in the list, as its name says
  void UpdateName();
  bool IsInsideArray() const;
  void WriteScheme();  // the objects of a scheme become records again; throws when they cannot

  void onFrame() override;

 private:
  void NormalizeTransform();

  const IDataSerializableFactory* m_factory = nullptr;
  IDataSerializable m_data;
};
