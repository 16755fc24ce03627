/*
 * Gives the pitches of a card as one PlayerPitchStat for each PitchType, so +PitchType is the
 * index into ballStat.
 */
#pragma once
#include "cards/PlayerPitchStat.h"
#include "foundation/tables/Table.h"

struct PlayerBallStatData {
    int cardTID = 0;
    std::array<PlayerPitchStat, +PitchType::Max> ballStat;

    COLUMNS(cardTID, ballStat)
};

// The pitches of each card.
class PlayerBallStatTBL : public KeyedTable<PlayerBallStatTBL, PlayerBallStatData, &PlayerBallStatData::cardTID> {};
