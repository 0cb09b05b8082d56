// A level-data record of any class, and the factories that create records.
//
// Every struct with `static const Record description` is such a record. Its description lists the stored fields. If it
// has derived classes, `static const Family family` lists them with the numbers by which they are stored.
#pragma once

#include <map>
#include <memory>
#include <stdexcept>
#include <string>

#include "engine/base/Record.h"

class IDataSerializable {
 public:
  IDataSerializable() = default;  // refers to no record
  template <class T>
  IDataSerializable(std::shared_ptr<T> record)
      : m_description(describe(record.get())), m_record(std::move(record)) {}
  // The record must exist longer than this object.
  template <class T>
  requires requires { T::description; }
  IDataSerializable(const T& record)
      : m_description(describe(&record)), m_record(std::shared_ptr<void>(), const_cast<T*>(&record)) {}

  IDataSerializable(const Record& description, std::shared_ptr<void> record)
      : m_description(&description), m_record(std::move(record)) {}

  explicit operator bool() const { return m_record != nullptr; }
  const Record& description() const { return *m_description; }
  void* record() const { return m_record.get(); }
  const std::shared_ptr<void>& share() const { return m_record; }

  // Answers none when there is no record. Throws when the record has another class.
  template <class T>
  std::shared_ptr<T> as() const {
    if (m_record && !m_description->derivesFrom(T::description))
      throw std::runtime_error(m_description->name() + " is no " + T::description.name());
    return std::static_pointer_cast<T>(m_record);
  }

 private:
  template <class T>
  static const Record* describe(const T* record) {
    if (!record) return nullptr;
    std::shared_ptr<T> pointer(std::shared_ptr<void>(), const_cast<T*>(record));
    return typeOf<std::shared_ptr<T>>().held(&pointer).member->record;
  }

  const Record* m_description = nullptr;
  std::shared_ptr<void> m_record;
};

class IDataSerializableFactory {
 public:
  virtual ~IDataSerializableFactory() = default;
  virtual int GetSerializableType(const IDataSerializable& record) const = 0;
  virtual IDataSerializable GetInstance(int type) const = 0;  // none for an unknown type
  virtual std::map<int, std::string> GetTypes() const = 0;    // each type with its name in the editor
};

// The factory of one class, or of a class and all classes of its family.
template <class T>
class DefaultDataSerializableFactory : public IDataSerializableFactory {
 public:
  static const DefaultDataSerializableFactory Instance;

  static std::shared_ptr<T> GetGenerator(int type) {
    std::shared_ptr<T> record;
    if (const Family::Member* member = familyOf<T>().find(type)) member->create(&record);
    return record;
  }
  int GetSerializableType(const IDataSerializable& record) const override {
    std::shared_ptr<T> pointer = record.as<T>();
    return typeOf<std::shared_ptr<T>>().held(&pointer).member->id;
  }
  IDataSerializable GetInstance(int type) const override { return GetGenerator(type); }
  std::map<int, std::string> GetTypes() const override {
    std::map<int, std::string> types;
    for (const Family::Member& member : familyOf<T>().members())
      types[member.id] = member.name.empty() ? "默认" : member.name;
    return types;
  }
};

template <class T>
inline const DefaultDataSerializableFactory<T> DefaultDataSerializableFactory<T>::Instance{};
