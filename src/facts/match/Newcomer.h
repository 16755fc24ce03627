#pragma once

namespace Match {
class DataManager;
}

// Who has hardly played yet.
namespace Newcomer {
bool isOne();
bool isAtFirstGame();  // the one that the lobby called him to
bool isAtSecondGame();
// Before his first match by hand: his fielders and runners see to themselves, until the options say otherwise, and of
// his season's games batting alone is offered first.
void LendHands(const Match::DataManager& match);
}  // namespace Newcomer
