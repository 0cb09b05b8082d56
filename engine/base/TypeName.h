// The name of a C++ type as the code writes it, for messages.
#pragma once

#include <string>
#include <typeinfo>

std::string typeName(const std::type_info& type);
