// Reads the binary format value by value, in one pass, with no memory of its own but the list of texts.
//
//   int32 version, the texts, then the root object: its type, its values, an end tag.
//   A value is a tag, its key, and what the tag calls for. Keys and texts are numbers into the list of texts.
//
// Up to version 4096 there is no such list: texts stand where they are used, and types and tags take four
// bytes. Damage throws, with the place.
#pragma once

#include "engine/storage/Bytes.h"
#include "leveldata/format/DataObject.h"

class DataReader {
 public:
  explicit DataReader(std::string_view bytes);
  bool isTooNew() const { return m_version > DataObject::VERSION; }  // then nothing else can be read

  struct Value {
    std::string_view key;
    int keyNumber = -1;  // among the texts, if there are any
    DataType type;
    int iValue = 0;
    float fValue = 0;
    std::string_view text;
    std::string_view numbers;  // of an array as they are stored, at no particular address
    int count = 0;             // of an array of any kind
  };

  int beginObject();        // answers its type
  bool next(Value& value);  // false at the end of the object

  std::size_t textCount() const { return m_texts.size(); }

  // Texts and objects of an array, and a single object, follow their value: they must be read, or skipped.
  std::string_view readText();
  void skip(const Value& value);
  void skipObject() { beginObject(), skipRest(); }
  void skipRest();  // of the object that was begun

  [[noreturn]] void fail(const std::string& problem) const { m_bytes.fail(problem); }
  std::size_t place() const { return m_bytes.place(); }
  void goTo(std::size_t place) { m_bytes.goTo(place); }  // within the same object

 private:
  void readTexts();
  int readCode();  // a type, a tag
  void readKey(Value& value);
  int readTextNumber();

  bool hasTexts() const { return m_version >= DataObject::VERSION_USE_STRING_TABLE; }
  bool hasShortCodes() const { return m_version >= DataObject::VERSION_USE_SHORT_DATA_TYPE; }

  ByteReader m_bytes;
  int m_version = 0;
  int m_depth = 0;
  std::vector<std::string_view> m_texts;
};
