#pragma once
#include "protocol/packets/TodayPackets.h"
#include "service/server/Session.h"
#include "service/today/League.h"

// Who wins today's games, as the players see it coming.
namespace Service::Predictions {
struct Prediction {
    int match = 0, club = 0;
};
std::vector<Prediction> OfDay(Session& player, int day);  // in the order of the games

// As the day stands for who wants to call something. A clock that is set back opens no day that has been seen begun,
// nor any before it.
League::Hours HoursNow(Session& player);
bool isOpen(Session& player);
void NoteDay(Session& player);  // he is shown how far the league is

void Set(Session& player, int day, int match, int club);  // club 0 takes it back
int Believers(Session& player, const League::Game& game, int club);

void PayFinishedDays(Session& player);
void TellOfPaidDays(Session& player);  // each once
}  // namespace Service::Predictions
