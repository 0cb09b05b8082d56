/*
 * Turns records into XML text and back, with an optional container around the text in the file.
 * Reading unpacks whatever begins with the container's mark; writing wraps the text only on
 * request. OpenSerializedInfoByContent and SerializeInfo log exceptions and answer false, whereas
 * fromContainer passes them on.
 */
#include "core/tables/WTool.h"

#include "core/log/Log.h"
#include "core/saved/MD5Code.h"
#include "engine/base/Console.h"
#include "engine/base/Random.h"
#include "engine/storage/Bytes.h"
#include "engine/storage/Files.h"
#include "engine/storage/XmlRecords.h"

namespace WTool {
namespace {

// Begins each container. With another value, containers written earlier would be taken for plain
// text.
constexpr std::int32_t kContainerMark = 5;

}  // namespace

bool OpenSerializedInfo(const Type& type, const std::string& path, void* result) {
  return OpenSerializedInfoByContent(type, DecryptFile(path), result, path);
}

bool OpenSerializedInfoByContent(const Type& type, const std::string& content, void* result,
                                 const std::string& name) {
  try {
    readXml(type, content, result, name);
    return true;
  } catch (const std::exception& error) {
    Log::e(std::string("OpenSerializedInfoByContent error : ") + error.what());
    return false;
  }
}

bool SerializeInfo(const Type& type, const void* info, const std::string& path, bool encrypt) {
  try {
    // The text is complete before the file is touched, so a record that cannot be written leaves
    // the old file alone.
    std::string text = writeXml(type, info);
    Files::write(path, encrypt ? toContainer(text) : text);
    return true;
  } catch (const std::exception& error) {
    Console::error("{}", error.what());
    return false;
  }
}

void EncryptFile(const std::string& filePath) {
  try {
    if (auto text = Files::read(filePath)) Files::write(filePath, toContainer(*text));
  } catch (const std::exception& error) {
    Log::e(std::string("EncryptFile --- ") + error.what());
  }
}

std::string DecryptFile(const std::string& filePath) {
  std::string bytes = Files::read(filePath).value_or("");
  try {
    return isContainer(bytes) ? fromContainer(bytes) : bytes;
  } catch (const std::exception&) {
    return bytes;  // it is a text that only begins like a container
  }
}

std::string toContainer(std::string_view text) {
  ByteWriter writer;
  writer.number(kContainerMark);
  writer.number<std::int32_t>(Random::range(0, 100));  // two fillers that readers skip
  writer.number<std::int32_t>(Random::range(16, 78));
  writer.text(MD5Code::Encode(text));
  return writer.bytes;
}

bool isContainer(std::string_view bytes) {
  // The size is compared first, because a shorter text holds no whole number to read.
  return bytes.size() >= sizeof kContainerMark && ByteReader(bytes).number<std::int32_t>() == kContainerMark;
}

std::string fromContainer(std::string_view bytes) {
  ByteReader reader(bytes, "container");
  // Skips the mark and the two fillers, 3 * 4 = 12 bytes. This must match what toContainer writes
  // ahead of the text.
  reader.take(3 * sizeof(std::int32_t));
  return MD5Code::Decode(reader.text());
}

}  // namespace WTool
