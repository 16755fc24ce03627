#pragma once
#include "runtime/base/Enum.h"

// What missions and achievements count. The tables name it by number.
ENUM(MissionType, None, Login,  // days
     Visit,                     // the screen whose packet the value names
     GiftFriend, WatchVideo, Buy, OpenPack, TakeMail, PredictGame,
     FinishMissions,       // of the same term
     PlayMatch, WinMatch,  // to its end; the value of all that happens in a match is its MissionMatchKind
     Hit, HomeRun, StrikeOut, Run, StolenBase,       // 12 to 16; by his own team, so strikeouts are thrown
     FoundClub, ChangeLineup, HireStaff, EquipDeck,  // 17 to 20; a head coach is staff too
     TrainCard, TeachSkill, EnhanceCard, UpgradeCard, ConvertCard,  // 21 to 25; a try counts, whatever comes of it
     FinishTerm,                   // 26: the main mission of the term that the value names
     FinishPennantRace, WinTitle,  // 27 and 28; the value is the season's level
     FindPlace, WinOnLadder,       // 29 and 30; the value is the LadderType
     OfferCard, BidForCard,        // 31 and 32; at the auction, where buying counts as a bid
     PlayInCup, WinInCup,          // 33 and 34; a match, to its end
     ChallengeRanker)              // 35; likewise
ENUM(MissionMatchKind, Any, Quick, Club)
ENUM(MissionTermType, None, Daily, Weekly, Monthly)
ENUM(MissionRole, None, Sub, Main)
