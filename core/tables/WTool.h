// Reads and writes table files. A table is an XML text, either plain or scrambled in a small container.
#pragma once

#include "engine/base/Type.h"

namespace WTool {

// When the text is no such value, these log why, leave `result` as it is and answer false.
bool OpenSerializedInfo(const Type& type, const std::string& path, void* result);
bool OpenSerializedInfoByContent(const Type& type, const std::string& content, void* result,
                                 const std::string& name = "table");
bool SerializeInfo(const Type& type, const void* info, const std::string& path, bool encrypt);

template <class T>
bool OpenSerializedInfo(const std::string& path, T& result) {
  return OpenSerializedInfo(typeOf<T>(), path, &result);
}
template <class T>
bool OpenSerializedInfoByContent(const std::string& content, T& result) {
  return OpenSerializedInfoByContent(typeOf<T>(), content, &result);
}
template <class T>
bool SerializeInfo(const T& info, const std::string& path, bool encrypt) {
  return SerializeInfo(typeOf<T>(), &info, path, encrypt);
}

void EncryptFile(const std::string& filePath);         // puts a plain text into a container
std::string DecryptFile(const std::string& filePath);  // the text of either kind; empty when there is no file

std::string toContainer(std::string_view text);
bool isContainer(std::string_view bytes);
std::string fromContainer(std::string_view bytes);  // throws when it is damaged

}  // namespace WTool
