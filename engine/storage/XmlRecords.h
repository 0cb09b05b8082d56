// Reads and writes records, and lists of records, as XML. All tables have this form.
//
//   std::vector<ShopItem> items;
//   readXml("<ArrayOfShopItem><ShopItem><price>5</price></ShopItem></ArrayOfShopItem>", items);
//
// What is missing in the text keeps its default. Unknown elements are left out, and one warning for each kind of them
// says where the first one stands. If a value cannot be read, the call throws an error that names the place, and the
// result does not change.
#pragma once

#include "engine/base/Record.h"

void readXml(const Type& type, const std::string& text, void* value, const std::string& name);
std::string writeXml(const Type& type, const void* value);

template <class T>
void readXml(const std::string& text, T& value, const std::string& name = "XML") {
  readXml(typeOf<T>(), text, &value, name);
}

template <class T>
std::string writeXml(const T& value) {
  return writeXml(typeOf<T>(), &value);
}

// The name of the root element. Throws when the text is not XML or has a document type.
std::string xmlRoot(const std::string& text, const std::string& name = "XML");
