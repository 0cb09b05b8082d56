// Turns bytes into text and back, in the form "01 10 e7 03".
#pragma once

#include <string>

std::string hex(const std::string& bytes);
std::string bytes(const std::string& hex);
