// Reads one stream of the binary format into a tree, in a single pass.
//
//   int32 version, the texts, then the root object: its type, its values, an end tag.
//   A value is a tag, its key, and what the tag calls for. Keys and texts are numbers into the list of texts.
//
// Up to version 4096 there is no such list: texts stand where they are used, and types and tags take four
// bytes.
#pragma once

#include "leveldata/format/DataObject.h"

class DataReader {
 public:
  explicit DataReader(std::string_view bytes) : m_bytes(bytes) {}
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
  std::string_view readInlineText();
  // No more than what is left can hold, so that a damaged count never asks for memory.
  int readCount(int bytesEach);
  template <class T>
  T readNumber();
  std::string_view take(std::size_t size);
  [[noreturn]] void fail(const std::string& problem) const;

  bool hasTexts() const { return m_version >= DataObject::VERSION_USE_STRING_TABLE; }
  bool hasShortCodes() const { return m_version >= DataObject::VERSION_USE_SHORT_DATA_TYPE; }

  std::string_view m_bytes;
  std::size_t m_at = 0;
  int m_version = 0;
  int m_depth = 0;
  std::vector<std::string_view> m_texts;
};
