// Table files: records as XML text, either plain or scrambled inside a small container.
#pragma once

#include "engine/base/Type.h"

namespace WTool {

// False, a log line and an unchanged `result` for what does not read as such a value.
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

void EncryptFile(const std::string& filePath);         // plain text into a container
std::string DecryptFile(const std::string& filePath);  // the text of either form, empty when missing

std::string toContainer(std::string_view text);
bool isContainer(std::string_view bytes);
std::string fromContainer(std::string_view bytes);  // throws for one that is damaged

}  // namespace WTool
