// Level-data records to bytes and back, by the list of fields that each record has.
//
//   std::string bytes = DataSerializer::Serialize(wave);
//   auto segment = DataSerializer::Deserialize(bytes, SegmentFactory::Instance).as<Segment>();
//
// Reading changes only the fields that the bytes hold in a fitting form; the others keep their defaults. An
// empty list is written as none at all, which reads back the same. Damaged bytes throw what is wrong with
// them.
#pragma once

#include "leveldata/format/IDataSerializable.h"

class DataSerializer {
 public:
  // Without a factory the record's type is stored as 0.
  static std::string Serialize(const IDataSerializable& record,
                               const IDataSerializableFactory* factory = nullptr);
  // None when the version is newer than this program.
  static IDataSerializable Deserialize(std::string_view bytes, const IDataSerializableFactory& factory);
  // Reads into a record that is there already.
  static void Deserialize(const IDataSerializable& record, std::string_view bytes);
  template <class T>
  requires requires { T::description; }
  static void Deserialize(T& record, std::string_view bytes) {
    Deserialize(IDataSerializable(record), bytes);
  }
  template <class T>
  requires requires { T::description; }
  static void Deserialize(const T& record, std::string_view bytes) = delete;
};
