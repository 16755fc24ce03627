#pragma once

// The game's places by the numbers that tables give them: where a button, a mission or an alarm leads (AppMove), and
// what a lock closes (ContentsLock). AppMove has them all; here are those that code asks for.
namespace ContentsID {
constexpr int club = 10000000, auction = 10030000, freeAgents = 10040000, trade = 10050000,
              season = 10060000, actionLadder = 10070000, highlightLadder = 10080000;
constexpr int quickMatch = 20000000, againstComputer = 20010000, againstAnybody = 20020000, againstFriend = 20030000;
constexpr int cups = 30000000;
constexpr int rankChallenge = 40000000;
constexpr int today = 50000000;

constexpr int shop = 90010000;
constexpr int mail = 90020000, inventory = 90030000, exchange = 90031000;
constexpr int friends = 90040000;
constexpr int missions = 90050000, regularMissions = 90050100, dailyMissions = 90050110, weeklyMissions = 90050120,
              growthMissions = 90050200, achievements = 90050300, hallOfFame = 90050400;
constexpr int seasonTicket = 90080000, practice = 90090000;
}  // namespace ContentsID
