// On which system the game runs, and through which channel it was sold. The server's answer and the device write both to the
// blackboard while the game starts.
#pragma once

namespace GameHelper {

bool IsIOS();
bool IsANDROID();

// The carriers' own channels, by the id of the channel.
bool isChannelMobile();
bool isOPPO();
bool isVIVO();

// The carriers' own channels, by the cell `GAME_CHANNEL`.
bool isOperator();
bool isSpecialChannel();  // these without `GameChannel::CM`, and two makers of phones

}  // namespace GameHelper
