#include "leveldata/format/DataWriter.h"

#include "engine/base/Console.h"

namespace {

constexpr std::size_t kMostTexts = 10000;

template <class T>
void append(std::string& bytes, T number) {
  bytes.append(reinterpret_cast<const char*>(&number), sizeof number);
}

template <class T>
void appendNumbers(std::string& bytes, std::span<const T> numbers) {
  append(bytes, std::int32_t(numbers.size()));
  bytes.append(reinterpret_cast<const char*>(numbers.data()), numbers.size_bytes());
}

void appendText(std::string& bytes, std::string_view text) {
  std::size_t size = text.size();
  for (; size >= 0x80; size >>= 7) bytes.push_back(char(size | 0x80));
  bytes.push_back(char(size));
  bytes.append(text);
}

}  // namespace

std::string DataWriter::write(const DataObject& root) {
  writeObject(root);
  if (m_texts.size() > kMostTexts) {
    Console::error("TOO MANY KEYS!!!! {}", m_texts.size());
    return {};
  }
  std::string bytes;
  append(bytes, std::int32_t(DataObject::VERSION));
  append(bytes, std::int32_t(m_texts.size()));
  for (std::string_view text : m_texts) appendText(bytes, text);
  return bytes += m_body;
}

void DataWriter::writeObject(const DataObject& object) {
  append(m_body, std::int16_t(object.type));
  for (const DataValue& value : object.data()) writeValue(value);
  append(m_body, std::int16_t(DataType::EndOfObject));
}

void DataWriter::writeValue(const DataValue& value) {
  std::int16_t key = numberOf(value.key);
  if (value.type == DataType::Int) return writeInt(key, value.iValue);
  if (value.type == DataType::Float) {
    writeHead(DataType::Float, key);
    return append(m_body, value.fValue);
  }
  struct Write {
    DataWriter& writer;
    DataType type;
    std::int16_t key;
    std::string& body = writer.m_body;

    void operator()(std::monostate) {}
    void operator()(std::string_view text) {
      std::int16_t number = writer.numberOf(text);
      writer.writeHead(type, key);
      append(body, number);
    }
    void operator()(const DataObject* object) {
      if (!object) return;
      writer.writeHead(type, key);
      writer.writeObject(*object);
    }
    void operator()(std::span<const int> numbers) {
      writer.writeHead(type, key);
      appendNumbers(body, numbers);
    }
    void operator()(std::span<const float> numbers) {
      writer.writeHead(type, key);
      appendNumbers(body, numbers);
    }
    void operator()(const std::vector<std::string_view>& texts) {
      writer.writeHead(type, key);
      append(body, std::int32_t(texts.size()));
      for (std::string_view text : texts) append(body, writer.numberOf(text));
    }
    void operator()(const std::vector<const DataObject*>& objects) {
      writer.writeHead(type, key);
      append(body, std::int32_t(objects.size() - std::count(objects.begin(), objects.end(), nullptr)));
      for (const DataObject* object : objects)
        if (object) writer.writeObject(*object);
    }
  };
  std::visit(Write{*this, value.type, key}, value.oValue);
}

void DataWriter::writeInt(std::int16_t key, int value) {
  switch (value) {
    case 0:
      return writeHead(DataType::Int_Zero, key);
    case 1:
      return writeHead(DataType::Int_One, key);
    case -1:
      return writeHead(DataType::Int_MinusOne, key);
    default:
      writeHead(DataType::Int, key);
      append(m_body, std::int32_t(value));
  }
}

void DataWriter::writeHead(DataType tag, std::int16_t key) {
  append(m_body, std::int16_t(tag));
  append(m_body, key);
}

std::int16_t DataWriter::numberOf(std::string_view text) {
  auto [found, isNew] = m_numbers.try_emplace(text, m_texts.size());
  if (isNew) m_texts.push_back(text);
  return std::int16_t(found->second);
}
