/*
 * Walks the tree once and writes it to the body, where keys and texts appear as numbers. The texts
 * themselves are collected on the way, so the head with the version and the text table can be made
 * only after the body, though it stands before it. Nothing is reset afterwards, so each tree needs
 * a new writer.
 */
#include "leveldata/format/DataWriter.h"

#include "engine/base/Console.h"

namespace {

// Text numbers are stored in 16 bits with a sign, which end at 32767; this limit stays well below.
constexpr std::size_t kMostTexts = 10000;

template <class T>
void appendNumbers(ByteWriter& body, std::span<const T> numbers) {
  body.count(numbers.size());
  body.bytes.append(reinterpret_cast<const char*>(numbers.data()), numbers.size_bytes());
}

}  // namespace

std::string DataWriter::write(const DataObject& root) {
  writeObject(root);
  // Too many texts give an empty result, which the caller must tell from a written tree.
  if (m_texts.size() > kMostTexts) {
    Console::error("TOO MANY KEYS!!!! {}", m_texts.size());
    return {};
  }
  ByteWriter head;
  head.number(std::int32_t(DataObject::VERSION));
  head.count(m_texts.size());
  for (std::string_view text : m_texts) head.text(text);
  return head.bytes += m_body.bytes;
}

void DataWriter::writeObject(const DataObject& object) {
  m_body.number(std::int16_t(object.type));
  for (const DataValue& value : object.data()) writeValue(value);
  m_body.number(std::int16_t(DataType::EndOfObject));
}

void DataWriter::writeValue(const DataValue& value) {
  // The key takes its number even if the value is empty or a null object and nothing else is
  // written for it.
  std::int16_t key = numberOf(value.key);
  if (value.type == DataType::Int) return writeInt(key, value.iValue);
  if (value.type == DataType::Float) {
    writeHead(DataType::Float, key);
    return m_body.number(value.fValue);
  }
  struct Write {
    DataWriter& writer;
    DataType type;
    std::int16_t key;
    ByteWriter& body = writer.m_body;

    void operator()(std::monostate) {}
    void operator()(std::string_view text) {
      std::int16_t number = writer.numberOf(text);
      writer.writeHead(type, key);
      body.number(number);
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
    void operator()(DataObject::Texts texts) {
      writer.writeHead(type, key);
      body.count(texts.size());
      for (std::string_view text : texts) body.number(writer.numberOf(text));
    }
    void operator()(DataObject::Objects objects) {
      writer.writeHead(type, key);
      // Null objects are not written, so they must not be counted: three entries with one null
      // give 2. A higher count would promise an object that does not follow.
      body.count(objects.size() - std::count(objects.begin(), objects.end(), nullptr));
      for (const DataObject* object : objects)
        if (object) writer.writeObject(*object);
    }
  };
  std::visit(Write{*this, value.type, key}, value.oValue);
}

void DataWriter::writeInt(std::int16_t key, int value) {
  // For these three values the tag says everything, and the number itself is left out.
  switch (value) {
    case 0:
      return writeHead(DataType::Int_Zero, key);
    case 1:
      return writeHead(DataType::Int_One, key);
    case -1:
      return writeHead(DataType::Int_MinusOne, key);
    default:
      writeHead(DataType::Int, key);
      m_body.number(std::int32_t(value));
  }
}

void DataWriter::writeHead(DataType tag, std::int16_t key) {
  m_body.number(std::int16_t(tag));
  m_body.number(key);
}

std::int16_t DataWriter::numberOf(std::string_view text) {
  // The number is the place in `m_texts`: with three texts known, a new one gets 3 and is appended
  // at place 3. Both containers hold views, so the texts of the tree must live until the end of
  // `write`.
  auto [found, isNew] = m_numbers.try_emplace(text, m_texts.size());
  if (isNew) m_texts.push_back(text);
  return std::int16_t(found->second);
}
