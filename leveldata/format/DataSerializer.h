// Turns level-data records into bytes and back, by the list of fields that each record has.
//
//   std::string bytes = DataSerializer::Serialize(wave);
//   auto segment = DataSerializer::Deserialize(bytes, SegmentFactory::Instance).as<Segment>();
//
// A field that is missing in the bytes, or has another type there, keeps its default. Empty lists are not written.
// Damaged bytes throw.
#pragma once

#include "leveldata/format/IDataSerializable.h"

class DataSerializer {
 public:
  // The factory knows the number of the record's class; without one, the number is 0.
  static std::string Serialize(const IDataSerializable& record,
                               const IDataSerializableFactory* factory = nullptr);
  // Answers none when a newer program has written the bytes.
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
