// Writes a tree in the binary format. `DataReader.h` describes the format.
#pragma once

#include <unordered_map>

#include "engine/storage/Bytes.h"
#include "leveldata/format/DataObject.h"

class DataWriter {
 public:
  std::string write(const DataObject& root);

 private:
  void writeObject(const DataObject& object);
  void writeValue(const DataValue& value);
  void writeInt(std::int16_t key, int value);
  void writeHead(DataType tag, std::int16_t key);

  // Each new text gets the next number.
  std::int16_t numberOf(std::string_view text);

  ByteWriter m_body;
  std::vector<std::string_view> m_texts;
  std::unordered_map<std::string_view, std::size_t> m_numbers;
};
