#pragma once
#include "account/mastery/MasteryType.h"
#include "protocol/packets/MasteryPackets.h"
#include "service/server/Session.h"

// What accounts have learned. Points come with levels; what was learned has used them up.
namespace Service::Mastery {
std::vector<Net::MASTERY_POINT> Points(Session& player);
std::vector<Net::MASTERY_SKILL> Skills(Session& player);
int Increase(Session& player, ::Mastery::EffectType effect);  // in percent; 0 while it isn't learned
int MatchGold(Session& player, bool isAtHome);                // likewise, of what one of his club's matches pays
}  // namespace Service::Mastery
