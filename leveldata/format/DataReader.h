// Reads one stream of the binary format into a tree, in a single pass.
//
//   int32 version, the texts, then the root object: its type, its values, an end tag.
//   A value is a tag, its key, and what the tag calls for. Keys and texts are numbers into the list of texts.
//
// Up to version 4096 there is no such list: texts stand where they are used, and types and tags take four
// bytes.
#pragma once

#include "engine/storage/Bytes.h"
#include "leveldata/format/DataObject.h"

class DataReader {
 public:
  explicit DataReader(std::string_view bytes) : m_bytes(bytes, "level data") {}
  const DataObject* read();

 private:
  const DataObject* readObject();
  void readValue(DataType tag, DataObject& object);
  DataValue::Reference readReference(DataType tag);
  template <class T>
  std::span<const T> readNumbers();
  std::vector<std::string_view> readTexts();
  std::vector<const DataObject*> readObjects();

  int readCode();  // a type, a tag
  std::string_view readText();

  bool hasTexts() const { return m_version >= DataObject::VERSION_USE_STRING_TABLE; }
  bool hasShortCodes() const { return m_version >= DataObject::VERSION_USE_SHORT_DATA_TYPE; }

  ByteReader m_bytes;
  int m_version = 0;
  int m_depth = 0;
  std::vector<std::string_view> m_texts;
};
