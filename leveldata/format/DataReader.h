// Reads the binary format of level data, one value after the other.
//
//   The bytes hold the version (int32), a list of texts, and the root object.
//   An object is its type, its values and an end tag. A value is a tag, a key and the data that belongs to the tag.
//   Keys and texts are stored as their numbers in the list of texts.
//
// Version 4096 and older ones have no list of texts: each text stands where it is used, and types and tags have four
// bytes instead of two. Damaged bytes throw an error that names the place.
#pragma once

#include "engine/storage/Bytes.h"
#include "leveldata/format/DataObject.h"

class DataReader {
 public:
  explicit DataReader(std::string_view bytes);
  bool isTooNew() const { return m_version > DataObject::VERSION; }  // then no other call is allowed

  struct Value {
    std::string_view key;
    int keyNumber = -1;  // in the list of texts; -1 in old versions
    DataType type;
    int iValue = 0;
    float fValue = 0;
    std::string_view text;
    std::string_view numbers;  // the bytes of an array of numbers, perhaps at an odd address
    int count = 0;             // how many elements an array has
  };

  int beginObject();        // answers its type
  bool next(Value& value);  // false at the end of the object

  std::size_t textCount() const { return m_texts.size(); }

  // After `next` has answered an array of texts, an object or an array of objects, the caller must read or skip its
  // content before it calls `next` again.
  std::string_view readText();
  void skip(const Value& value);
  void skipObject() { beginObject(), skipRest(); }
  void skipRest();  // skips to the end of the present object

  [[noreturn]] void fail(const std::string& problem) const { m_bytes.fail(problem); }
  std::size_t place() const { return m_bytes.place(); }
  void goTo(std::size_t place) { m_bytes.goTo(place); }  // `place` must lie in the present object

 private:
  void readTexts();
  int readCode();  // a type or a tag
  void readKey(Value& value);
  int readTextNumber();

  bool hasTexts() const { return m_version >= DataObject::VERSION_USE_STRING_TABLE; }
  bool hasShortCodes() const { return m_version >= DataObject::VERSION_USE_SHORT_DATA_TYPE; }

  ByteReader m_bytes;
  int m_version = 0;
  int m_depth = 0;
  std::vector<std::string_view> m_texts;
};
