#pragma once
#include <span>
#include <string>

#include "runtime/object/Shared.h"

class Atlas;
class PlayerBase;

// What screens ask about the look of cards.
namespace Card::Utility {
Shared<Atlas> GetCardAtlas();                       // grounds, icons and tags
std::string GetCardClassName(int cardClassTID);     // empty for a class that isn't there
std::string GetCardKindName(int cardKindTID);       // "-" for a kind that isn't there
std::string GetCardGradeIconName(int cardKindTID);  // likewise
std::string GetHandName(const PlayerBase& card);    // the hand he throws or bats with

enum class EnhanceCardKind { None, Base, Special };
EnhanceCardKind GetEnhanceCardKind(int cardKindTID);

// Cards that came before the player last looked through his new ones aren't new any more.
void InActiveNewCardState(std::span<const Shared<PlayerBase>> cards);
void MarkNewCardsSeen();  // he has looked through them now
}  // namespace Card::Utility
