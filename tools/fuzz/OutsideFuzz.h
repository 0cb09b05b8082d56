// Gives the game any bytes as what comes from outside. A reader may refuse them with an error; it must not end the game.
#pragma once

#include <string_view>

void tryTable(std::string_view bytes);     // plain or in a container
void tryTemplate(std::string_view bytes);  // and one copy of it lives for some frames
void tryPicture(std::string_view bytes);
// An answer of the server or of the device. The first letter, from 'a' on, says to which question.
void tryAnswer(std::string_view bytes);
